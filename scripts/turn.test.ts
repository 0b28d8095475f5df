import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { expect, it, vi } from 'vitest';
import { inTurn } from './lib/turn.mjs';

const HOLDER = `import('./scripts/lib/turn.mjs').then(({ inTurn }) =>
  inTurn('.work/turn-test', () => {
    console.log('mine');
    return new Promise(() => setInterval(() => {}, 1000));
  }),
)`;

it('lets one command at a time do the work, and goes on when that one is killed', async () => {
  const log = vi.spyOn(console, 'log').mockImplementation(() => {});
  const holder = spawn('node', ['-e', HOLDER]);
  await once(holder.stdout, 'data');
  const order: string[] = [];
  const work = (name: string) =>
    inTurn('.work/turn-test', async () => {
      order.push(`${name} begins`);
      await new Promise((resolve) => setTimeout(resolve, 50));
      order.push(`${name} ends`);
    });
  const waiting = [work('a'), work('b')];
  await new Promise((resolve) => setTimeout(resolve, 400));
  expect(order).toEqual([]);
  holder.kill('SIGKILL');
  await Promise.all(waiting);
  const [first, second, third, fourth] = order;
  expect([second, fourth]).toEqual([
    first?.replace('begins', 'ends'),
    third?.replace('begins', 'ends'),
  ]);
  log.mockRestore();
});
