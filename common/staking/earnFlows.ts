/*
 * Names the earn flows and providers, and sums up a device's state in one status. The checks run
 * from the most basic obstacle on, and the first that applies wins. The caller passes in which
 * prompts are open; the rest is read from the device.
 */
import type { KorvelDevice } from '@velto-common/wallet-types';

export enum EarnFlow {
  Stake = 'stake',
  Yield = 'yield',
  UpdateProvider = 'update-provider',
}
export enum EarnProvider {
  Everstake = 'everstake',
  Morpho = 'morpho',
}

/** How the device stood when the user went on to submit. */
export type EarnDeviceStatus = 'disconnected' | 'pin' | 'passphrase' | 'unavailable' | 'connected';

const BUSY_STATUSES: readonly (string | undefined)[] = [
  'busy',
  'occupied',
  'khp-locked',
  'rebooting',
  'hard-locked',
  'bootloader-locked',
];

/**
 * Only an explicit false means locked: a device that doesn't tell isn't asked for a PIN on that
 * ground.
 */
const isLocked = ({ status, features }: KorvelDevice) =>
  (status as string) === 'pin-locked' ||
  (!!features?.pin_protection && features.unlocked === false);

const isUnavailable = ({ available, type, status }: KorvelDevice) =>
  !available || type === 'unacquired' || type === 'unreadable' || BUSY_STATUSES.includes(status);

export function getEarnDeviceStatus(
  device: KorvelDevice | undefined,
  { isPinRequested = false, isPassphraseRequested = false } = {},
): EarnDeviceStatus {
  if (!device?.connected) return 'disconnected';
  // Goes before the check for busy states, so a locked device that is also busy gives "pin".
  if (isPinRequested || isLocked(device)) return 'pin';
  if (isPassphraseRequested) return 'passphrase';
  return isUnavailable(device) ? 'unavailable' : 'connected';
}
