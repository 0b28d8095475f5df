import { beforeEach, describe, expect, it, vi } from 'vitest';
import {
  type DescriptorApiLevel,
  DescriptorModel,
  PathInternal,
  type PathPublic,
  type Session,
} from './descriptors';
import { TRANSPORT_ERROR } from './results';
import { SessionsBackground, SessionsClient } from './sessions';

const device = (path: string): DescriptorApiLevel => ({
  path: PathInternal(path),
  type: 3,
  id: path,
  apiType: 'usb',
  model: DescriptorModel.QB20,
});

let background: SessionsBackground;
let client: SessionsClient;
beforeEach(() => {
  background = new SessionsBackground();
  client = new SessionsClient(background);
});

const enumerate = async (...paths: string[]) => {
  const answer = await client.enumerateDone({ descriptors: paths.map(device) });
  return answer.success ? answer.payload.descriptors.map(({ path }) => path) : [];
};

async function acquire(path: PathPublic, previous: string | null) {
  const intent = await client.acquireIntent({ path, previous: previous as Session | null });
  if (!intent.success) return intent.error.code;
  await client.acquireDone({ path, sessionOwner: 'me' });
  return intent.payload.session;
}

describe('sessions', () => {
  it('never give the same path twice', async () => {
    const [first, second] = await enumerate('a', 'b');
    expect(Number(second)).toBe(Number(first) + 1);
    await enumerate('b');
    expect(await enumerate('a', 'b')).toEqual([second, `${Number(second) + 1}`]);
  });

  it('are taken over only by who knows the last one', async () => {
    const [path] = (await enumerate('a')) as [PathPublic];
    const displaced = vi.fn();
    client.on('releaseRequest', displaced);
    const session = await acquire(path, null);
    expect(await acquire(path, null)).toBe(TRANSPORT_ERROR.SESSION_WRONG_PREVIOUS);
    expect(displaced).not.toHaveBeenCalled();
    expect(Number(await acquire(path, session))).toBe(Number(session) + 1);
    expect(displaced).toHaveBeenCalledWith(expect.objectContaining({ path, session }));
    expect(await acquire('99' as PathPublic, null)).toBe(TRANSPORT_ERROR.DEVICE_NOT_FOUND);
  });

  it('are given one at a time, and go on after one that was called off', async () => {
    const [path] = (await enumerate('a')) as [PathPublic];
    const first = await client.acquireIntent({ path, previous: null });
    const racing = acquire(path, null);
    const other = acquire(path, null);
    expect(first.success).toBe(true);
    await client.acquireDone({ path, abort: true });
    // The first of those who waited gets it; the next finds it taken.
    expect(await racing).toMatch(/^\d+$/);
    expect(await other).toBe(TRANSPORT_ERROR.SESSION_WRONG_PREVIOUS);
    expect(await client.getSessions()).toMatchObject({
      payload: { descriptors: [{ session: await racing, sessionOwner: 'me' }] },
    });
  });

  it('end once', async () => {
    const [path] = (await enumerate('a')) as [PathPublic];
    const session = (await acquire(path, null)) as Session;
    const intent = await client.releaseIntent({ session });
    const second = client.releaseIntent({ session });
    if (intent.success) await client.releaseDone(intent.payload);
    expect(await second).toMatchObject({ error: { code: 'session not found' } });
    expect(await client.getSessions()).toMatchObject({
      payload: { descriptors: [{ session: null }] },
    });
    expect(await acquire(path, null)).toMatch(/^\d+$/);
  });

  it('answer with copies, and an unknown request with a failure', async () => {
    await enumerate('a');
    const answer = await client.getSessions();
    if (answer.success) answer.payload.descriptors[0]!.model = DescriptorModel.QA10;
    expect(await client.getSessions()).toMatchObject({
      payload: { descriptors: [{ model: DescriptorModel.QB20 }] },
    });
    const log = vi.spyOn(console, 'error').mockReturnValue();
    const request = { type: 'else' as never, id: 7, payload: undefined as never };
    expect(await background.handleMessage(request)).toEqual({
      success: false,
      error: { code: TRANSPORT_ERROR.UNEXPECTED_ERROR },
      id: 7,
    });
    log.mockRestore();
  });
});
