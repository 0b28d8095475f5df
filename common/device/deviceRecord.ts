import type { DeviceMessageObject } from '@korvel/connect';
import { countBytesInString, exhaustive } from '@korvel/utils';
import type { KorvelDevice, KorvelDeviceWithState } from '@velto-common/wallet-types';
import { PASSPHRASE_MAX_LENGTH } from './constants';

export type DeviceStatus =
  | 'disconnected'
  | 'device-busy'
  | 'device-khp-locked'
  | 'device-rebooting'
  | 'device-bootloader-locked'
  | 'device-hard-locked'
  | 'device-pin-locked'
  | 'unacquired'
  | 'unreadable'
  | 'unknown'
  | 'unavailable'
  | 'firmware-corrupted'
  | 'bootloader'
  | 'initialize'
  | 'seedless'
  | 'firmware-required'
  | 'used-in-other-window'
  | 'was-used-in-other-window'
  | 'firmware-recommended'
  | 'connected'
  | 'acquired';

/** A record of the slice, or one that the device-connect library has just sent. */
export type AnyDevice = KorvelDevice | (DeviceMessageObject & Partial<KorvelDevice>);

const LOCKS = {
  busy: 'device-busy',
  'khp-locked': 'device-khp-locked',
  rebooting: 'device-rebooting',
  'bootloader-locked': 'device-bootloader-locked',
  'hard-locked': 'device-hard-locked',
  'pin-locked': 'device-pin-locked',
} as const;

/** The first thing that is the matter with the device, or "connected". */
export function getStatus(device: KorvelDevice): DeviceStatus {
  const { status, mode, firmware } = device as KorvelDevice & {
    mode?: string;
    firmware?: string;
  };
  if (!device.connected) return 'disconnected';
  if (status && status in LOCKS) return LOCKS[status as keyof typeof LOCKS];
  if (device.type !== 'acquired')
    return (['unacquired', 'unreadable'] as string[]).includes(device.type)
      ? device.type
      : 'unknown';
  if (!device.available) return 'unavailable';
  if (device.features.firmware_corrupted) return 'firmware-corrupted';
  if (mode === 'bootloader' || mode === 'initialize' || mode === 'seedless') return mode;
  if (firmware === 'required') return 'firmware-required';
  if (status === 'occupied') return 'used-in-other-window';
  if (status === 'used') return 'was-used-in-other-window';
  if (firmware === 'outdated') return 'firmware-recommended';
  return 'connected';
}

export function deviceNeedsAttention(status: DeviceStatus): boolean {
  switch (status) {
    case 'bootloader':
    case 'initialize':
    case 'seedless':
    case 'used-in-other-window':
    case 'was-used-in-other-window':
    case 'unacquired':
    case 'firmware-required':
    case 'firmware-corrupted':
    case 'unreadable':
    case 'device-busy':
    case 'device-bootloader-locked':
    case 'device-hard-locked':
    case 'device-pin-locked':
    case 'device-khp-locked':
      return true;
    case 'disconnected':
    case 'unavailable':
    case 'firmware-recommended':
    case 'connected':
    case 'device-rebooting':
    case 'unknown':
    case 'acquired':
      return false;
    default:
      return exhaustive(status);
  }
}

/** Stored entries all have an empty path, which therefore names none of them. */
const isAtSamePath = (a: { path: string }, b: { path: string }) =>
  a.path !== '' && a.path === b.path;

/** The stored entry that a device record stands for; the first that matches. */
export function getSelectedDevice(
  device: AnyDevice,
  devices: readonly KorvelDevice[],
): KorvelDevice | undefined {
  if (!device.features) return devices.find((entry) => isAtSamePath(entry, device));
  return devices.find((entry) => {
    const isUnread = !entry.features || entry.mode === 'bootloader';
    if (isUnread && isAtSamePath(entry, device)) return true;
    if (entry.instance !== device.instance) return false;
    const isSameDevice = !!entry.features && !!entry.id && entry.id === device.id;
    return isSameDevice || isAtSamePath(entry, device);
  });
}

const firstIf = (isFirst: boolean, isSecond: boolean) => Number(isSecond) - Number(isFirst);

/** Devices that need the user come first, then those connected last. */
export function sortByPriority(a: AnyDevice, b: AnyDevice): number {
  if (!a.features || !b.features) return firstIf(!a.features, !b.features);
  return (
    firstIf(a.mode !== 'normal', b.mode !== 'normal') ||
    firstIf(a.firmware !== 'valid', b.firmware !== 'valid') ||
    (b.ts ?? 0) - (a.ts ?? 0)
  );
}

export const isKorvelDeviceWithState = (device?: KorvelDevice): device is KorvelDeviceWithState =>
  !!device && typeof device.id === 'string' && !!device.state?.staticSessionId;

export const shouldDeviceBeRemembered = ({
  device,
  isAutoEjectEnabled = false,
}: {
  device: KorvelDevice;
  isAutoEjectEnabled?: boolean;
}): boolean => device.mode === 'normal' && device.type === 'acquired' && !isAutoEjectEnabled;

const hasCapability = (device: KorvelDevice | undefined, name: string) =>
  !(device?.type === 'acquired' && device.unavailableCapabilities?.[name]);

export const isApprovalFlowSupported = (device?: KorvelDevice): boolean =>
  hasCapability(device, 'evmApproval');
export const isEvmClearSigningSupported = (device?: KorvelDevice): boolean =>
  hasCapability(device, 'evmClearSigning');

export const getPassphraseMaxLength = (device?: KorvelDevice): number =>
  device?.features?.max_passphrase_len ?? PASSPHRASE_MAX_LENGTH;

/** Counts what the device gets: its form of "é" is longer than the one that was typed. */
export const getIsPassphraseTooLong = (passphrase: string, limit: number): boolean =>
  countBytesInString(passphrase.normalize('NFKD')) > limit;

export const isDeviceKnown = (device?: AnyDevice): boolean => !!device?.features;
export const isDeviceAcquired = (device?: AnyDevice): boolean => device?.type === 'acquired';

export function getIsDeviceIdValid(device?: KorvelDevice): boolean {
  if (!device?.features || device.features.bootloader_mode === true) return true;
  // A wiped device has a new id, which it tells once it has let this phone in again.
  if (device.status === 'khp-locked') return true;
  return typeof device.id === 'string' && device.id.length > 0;
}
