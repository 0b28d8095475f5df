// Which entry of a physical device is which: their order, and the numbers that tell wallets apart.
import type { VersionArray } from '@korvel/utils';
import { isNewerOrEqual } from '@korvel/utils';
import type { KorvelDevice } from '@velto-common/wallet-types';
import type { AnyDevice } from './deviceRecord';

type DeviceName = Pick<AnyDevice, 'id' | 'path'>;

/**
 * Whether two records are of one physical device, as everybody has to judge it. A path names a single
 * connection, and only tells devices apart that don't name themselves: in bootloader mode, or locked.
 */
export const isSameDevice = (a: DeviceName, b: DeviceName): boolean =>
  a.id && b.id ? a.id === b.id : a.path !== '' && a.path === b.path;

const nextNumber = (taken: readonly (number | undefined)[]) =>
  Math.max(0, ...taken.map((number) => number ?? 0)) + 1;

export const getNewInstanceNumber = (devices: readonly KorvelDevice[], device: AnyDevice): number =>
  nextNumber(
    devices.filter((entry) => isSameDevice(entry, device)).map(({ instance }) => instance),
  );

export const getNewWalletNumber = (devices: readonly KorvelDevice[], device: AnyDevice): number =>
  nextNumber(
    devices.filter((entry) => isSameDevice(entry, device)).map(({ walletNumber }) => walletNumber),
  );

/** Newest first. */
export const sortByTimestamp = <T extends { ts?: number }>(devices: readonly T[]): T[] =>
  [...devices].sort((a, b) => (b.ts ?? 0) - (a.ts ?? 0));

/** As it leaves the factory: no firmware, and no wallet either. */
export const getIsFactoryResetDevice = (device: AnyDevice): boolean =>
  device.type === 'acquired' &&
  device.features.bootloader_mode === true &&
  device.features.firmware_present === false;

/** The oldest firmware that speaks what the app needs. */
const OLDEST_FIRMWARE: Partial<Record<string, VersionArray>> = {
  QA10: [1, 12, 0],
  QB20: [2, 6, 0],
};

export const isFirmwareVersionSupported = (
  version: readonly number[] | null | undefined,
  model: string | null | undefined,
): boolean => {
  const oldest = OLDEST_FIRMWARE[model ?? ''];
  return !version || !oldest || isNewerOrEqual(version, oldest);
};
