import { asStaticSessionId, type StaticSessionId } from './types';

// An address of a test network that the wallet alone can have, and the device it is on. Neither part
// holds a "-": accounts join their keys with it.

export const createStaticSessionId = (address: string, deviceId: string): StaticSessionId =>
  asStaticSessionId(`${address}@${deviceId}`);

export const getDeviceIdOfWallet = (staticSessionId: string): string | undefined =>
  staticSessionId.split('@')[1]?.split(':')[0];

/** Older records end with the number of an instance, which names no other wallet. */
export const isSameWallet = (a: string, b: string): boolean => a.split(':')[0] === b.split(':')[0];
