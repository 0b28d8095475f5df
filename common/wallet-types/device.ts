import type { DeviceMessageObject, DeviceState, StaticSessionId } from '@korvel/connect';

export type { DeviceState, StaticSessionId };

/** One wallet on a device as the app keeps it: what the device tells, and what only the app knows. */
export type KorvelDevice = DeviceMessageObject & {
  /** The physical device is attached now. */
  connected: boolean;
  /** This wallet can be used with the device's present passphrase setting. */
  available: boolean;
  /** Number of the wallet on a device with a passphrase; absent when passphrases are off. */
  instance?: number;
  /** The wallet without a passphrase; absent while that is not decided. */
  useEmptyPassphrase?: boolean;
  walletNumber?: number;
  /** Stays in the list when the device is gone, and across restarts. */
  remember?: boolean;
  /** Stays while a flow such as a firmware update needs it; never stored. */
  temporaryRemember?: boolean;
  /** Whether the search for this wallet's accounts came to its end. */
  discovered?: boolean;
  /** When the device was connected, in milliseconds. */
  ts?: number;
  firstConnectedTimestamp?: number;
  metadata?: Record<string, unknown>;
  passwords?: Record<string, unknown>;
};

export type KorvelDeviceWithState = KorvelDevice & {
  id: string;
  state: DeviceState & { staticSessionId: StaticSessionId };
};
