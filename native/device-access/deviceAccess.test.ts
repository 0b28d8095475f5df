import { createDeferred } from '@korvel/utils';
import { beforeEach, describe, expect, it } from 'vitest';
import {
  clearAndUnlockDeviceAccessQueue,
  deviceAccessMutex,
  requestDeviceAccess,
  requestPrioritizedDeviceAccess,
  withdrawDeviceAccessRequest,
} from '.';

let order: string[] = [];
beforeEach(() => {
  order = [];
});

/** An operation that notes its start and lasts until it is told to end. */
function operation(name: string) {
  const end = createDeferred<string>();
  const run = () => {
    order.push(name);
    return end.promise;
  };
  return { run, end: () => end.resolve(name), fail: (error: Error) => end.reject(error) };
}
const settle = () => new Promise((resolve) => setTimeout(resolve));

describe('device access', () => {
  it.each([
    ['plain requests in turn', ['A', 'B'], 'H A B'],
    ['a prioritized one behind the first waiter', ['A', 'B', 'P1'], 'H A P1 B'],
    ['the latest prioritized one first, after the first of them', ['P1', 'P2', 'P3'], 'H P1 P3 P2'],
  ])('serves %s', async (_, names, expected) => {
    const holder = operation('H');
    const held = requestDeviceAccess(holder.run);
    const waiting = names.map((name) =>
      (name.startsWith('P') ? requestPrioritizedDeviceAccess : requestDeviceAccess)(async () => {
        order.push(name);
      }),
    );
    holder.end();
    await Promise.all([held, ...waiting]);
    expect(order.join(' ')).toBe(expected);
    expect(deviceAccessMutex.isLocked).toBe(false);
  });

  it('answers what an operation throws, and goes on', async () => {
    const error = new Error('E');
    const failing = requestDeviceAccess(() => Promise.reject(error));
    const next = requestDeviceAccess(async () => ({ success: false }));
    expect(await failing).toEqual({ success: false, error });
    expect(await next).toEqual({ success: true, payload: { success: false } });
  });

  it('takes back what the user asked for last, and leaves the holder and the others alone', async () => {
    const holder = operation('H');
    const held = requestDeviceAccess(holder.run);
    expect(withdrawDeviceAccessRequest()).toBe(false);
    const others = [requestDeviceAccess(async () => void order.push('A'))];
    const wanted = requestPrioritizedDeviceAccess(async () => void order.push('P'));
    expect(withdrawDeviceAccessRequest()).toBe(true);
    expect(withdrawDeviceAccessRequest()).toBe(false);
    holder.end();
    await Promise.all([held, ...others]);
    expect(await wanted).toMatchObject({ success: false });
    expect(order.join(' ')).toBe('H A');
  });

  it('fails all who wait when the queue is cleared, and lets the old holder free nobody else', async () => {
    const [old, next] = [operation('old'), operation('next')];
    const held = requestDeviceAccess(old.run);
    const waiting = [requestDeviceAccess(old.run), requestPrioritizedDeviceAccess(old.run)];
    await settle();
    clearAndUnlockDeviceAccessQueue();
    for (const result of await Promise.all(waiting))
      expect(result).toEqual({
        success: false,
        error: 'Device access failed - device was disconnected.',
      });

    const taken = requestDeviceAccess(next.run);
    const last = requestDeviceAccess(async () => void order.push('last'));
    old.end();
    await held;
    await settle();
    expect(order).toEqual(['old', 'next']);
    next.end();
    await Promise.all([taken, last]);
    expect(order).toEqual(['old', 'next', 'last']);
  });
});
