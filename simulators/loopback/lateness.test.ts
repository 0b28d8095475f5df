import { expect, it } from 'vitest';
import { WebSocket } from 'ws';
import { answerJson, startLoopback } from '.';

it('holds back what is late, keeps each connection in order, and lets go of it at once', async () => {
  const loopback = await startLoopback();
  const heard: string[] = [];
  loopback.mount('/slow', {
    http: (_, response) => {
      heard.push('asked');
      answerJson(response, 'late');
    },
    socket: (socket) => socket.on('message', (text) => socket.send(String(text))),
  });
  const delays = [100, 20, 0];
  loopback.delay((path, way) => (path === '/slow/echo' && way === 'back' ? delays.shift()! : 0));
  const socket = new WebSocket(`${loopback.socketUrl}/slow/echo`);
  await new Promise((resolve) => socket.on('open', resolve));
  for (const text of ['first', 'second', 'third']) socket.send(text);
  await new Promise<void>((resolve) =>
    socket.on('message', (text) => {
      heard.push(String(text));
      if (heard.length === 3) resolve();
    }),
  );
  expect(heard).toEqual(['first', 'second', 'third']);

  loopback.delay((_, way) => (way === 'there' ? 1e6 : 0));
  const answer = fetch(`${loopback.url}/slow`);
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(heard).toHaveLength(3);
  loopback.delay();
  expect(await (await answer).json()).toBe('late');
  await loopback.close();
});
