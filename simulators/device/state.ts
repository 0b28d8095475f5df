// The state is all that a device remembers without power, as plain data: write it to a file, and the same device
// comes back from it.
import { bytesToHex, type VersionArray } from '@korvel/utils';
import { randomBytes } from '@noble/hashes/utils.js';
import { validateMnemonic } from '@scure/bip39';
import { wordlist } from '@scure/bip39/wordlists/english.js';
import { isShamirShare } from './keys/shamir';
import { getBootloaders } from './management/firmware';
import { MODELS, type Model } from './models';

export type DeviceState = {
  model: Model;
  serialNumber: string;
  unitColor: number;
  /** Each wipe gives the device a new id. */
  deviceId: string;
  /** This firmware is installed; `image` (base64) holds one that did not come from the factory. */
  firmware: {
    version: VersionArray;
    isBitcoinOnly: boolean;
    isIntermediary?: boolean;
    image?: string;
  } | null;
  /** An installation was cut off, and `firmware` is what was there before. */
  isFirmwareBroken: boolean;
  bootloader: VersionArray;
  isInBootloader: boolean;
  mnemonic: string | null;
  backup: 'done' | 'needed' | 'failed' | 'none';
  /** The backup of this wallet can have several parts. */
  hasSharedBackup: boolean;
  pin: string | null;
  wipeCode: string | null;
  pinFailures: number;
  hasPassphrase: boolean;
  isPassphraseAlwaysOnDevice: boolean;
  label: string | null;
  language: string;
  /** The translation was made for this version of the firmware. */
  translationVersion: VersionArray | null;
  flags: number;
  brightness: number;
  homescreen: string | null;
  autoLockDelayMs: number;
  autoLockDelayBatteryMs: number;
  displayRotation: 'North' | 'East' | 'South' | 'West';
  safetyChecks: 'Strict' | 'PromptAlways' | 'PromptTemporarily';
  hasExperimentalFeatures: boolean;
  isPassphraseHiddenFromHost: boolean;
  hasHapticFeedback: boolean;
  /** These secrets, in hex, are the device's own. A wipe makes new ones, so that no host is known any more. */
  khpStaticKey: string;
  deviceSecret: string;
  /** A counterfeit looks like a Korvel, and somebody else has made it. */
  isCounterfeit: boolean;
  /** A host can make itself known in these ways. */
  pairingMethods: ('CodeEntry' | 'QrCode' | 'NFC' | 'SkipPairing')[];
  /** These phones may connect without wires. */
  bonds: string[];
  rotationIndex: number;
};

export const TEST_MNEMONIC = `${'abandon '.repeat(11)}about`;

export const isMnemonic = (words: string) =>
  validateMnemonic(words, wordlist) || isShamirShare(words);

const random = (size: number) => bytesToHex(randomBytes(size));

/** A wipe brings back these fields. */
export const emptyWallet = () => ({
  deviceId: random(12).toUpperCase(),
  mnemonic: null,
  backup: 'done' as const,
  hasSharedBackup: false,
  pin: null,
  wipeCode: null,
  pinFailures: 0,
  hasPassphrase: false,
  isPassphraseAlwaysOnDevice: false,
  label: null,
  language: 'en-US',
  translationVersion: null,
  flags: 0,
  brightness: 128,
  homescreen: null,
  autoLockDelayMs: 600_000,
  autoLockDelayBatteryMs: 60_000,
  displayRotation: 'North' as const,
  safetyChecks: 'Strict' as const,
  hasExperimentalFeatures: false,
  isPassphraseHiddenFromHost: false,
  hasHapticFeedback: true,
  khpStaticKey: random(32),
  deviceSecret: random(32),
  bonds: [],
  rotationIndex: 0,
});

/** Makes a device as it leaves the factory, with the usual test words unless told otherwise. */
export function createState(given: Partial<DeviceState> = {}): DeviceState {
  const model = given.model ?? 'QB20';
  const { firmware, bootloader, colors } = MODELS[model];
  const included = given.firmware && getBootloaders({ model, ...given.firmware }).included;
  const state: DeviceState = {
    ...emptyWallet(),
    model,
    serialNumber: `${model}${random(4).toUpperCase()}`,
    unitColor: colors ? 1 : 0,
    firmware: { version: firmware, isBitcoinOnly: false },
    isFirmwareBroken: false,
    bootloader: included ?? bootloader,
    isInBootloader: given.firmware === null,
    mnemonic: TEST_MNEMONIC,
    isCounterfeit: false,
    pairingMethods: ['CodeEntry'],
    ...given,
  };
  if (state.mnemonic !== null && !isMnemonic(state.mnemonic))
    throw new Error('these recovery words do not fit together');
  return state;
}
