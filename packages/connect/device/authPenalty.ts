import type { Device } from './Device';

const BASE = 200;
const FIRST = 2000;
const STEP = 500;
const MAX = 5000;

/**
 * Who pulls out a device in the middle of a call may do so to guess: every later first contact waits
 * longer, until a call succeeds.
 */
export function createAuthPenaltyManager() {
  const penalties = new Map<string, number>();
  const getId = (device: Device): string | undefined =>
    device.isInitialized() && !device.isBootloader()
      ? (device.features?.device_id ?? undefined)
      : undefined;
  return {
    /** Milliseconds. */
    get: (): number => BASE + Math.max(0, ...penalties.values()),
    add: (device: Device): void => {
      const id = getId(device);
      if (!id) return;
      const held = penalties.get(id);
      penalties.set(id, Math.min(MAX, held === undefined ? FIRST : held + STEP));
    },
    remove: (device: Device): void => {
      const id = getId(device);
      if (id) penalties.delete(id);
    },
  };
}
