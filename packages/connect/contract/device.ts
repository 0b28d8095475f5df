import type {
  FirmwareRelease,
  FirmwareReleaseConfigInfo,
  FirmwareStatus,
  FirmwareType,
} from '@korvel/connect-data';
import type { MessagesSchema } from '@korvel/messages';
import type { Brand, VersionArray } from '@korvel/utils';
import type { KhpCredentials } from '../data/khpSettings';

/** What a device tells about itself, as the library keeps it. */
export type Features = MessagesSchema.Features;

export type DeviceUniquePath = Brand<string, 'DeviceUniquePath'>;
export const asDeviceUniquePath = (path: string) => path as DeviceUniquePath;

export type BluetoothDeviceId = Brand<string, 'BluetoothDeviceId'>;
export const asBluetoothDeviceId = (id: string) => id as BluetoothDeviceId;

/** Names one wallet (one passphrase) on one physical device. */
export type StaticSessionId = Brand<string, 'StaticSessionId'>;
export const asStaticSessionId = (id: string) => id as StaticSessionId;

/** One wallet of a device: what it is called, and how to open it again. */
export type DeviceState = {
  staticSessionId?: StaticSessionId;
  sessionId?: string;
  deriveCardano?: boolean;
};

/** How a caller names the device, and the wallet on it, that a call is for. */
export type DeviceSelector = {
  path?: DeviceUniquePath | string;
  /** The device's own, where a whole record is handed in: no other device may answer for it. */
  id?: string | null;
  state?: DeviceState;
  instance?: number;
  useEmptyPassphrase?: boolean;
};

export type FirmwareMode = 'normal' | 'bootloader' | 'initialize' | 'seedless';

/** The transport's business with a device, as screens tell it. Absent: the device is free. */
export type DeviceStatus =
  | 'busy'
  | 'pin-locked'
  | 'khp-locked'
  | 'rebooting'
  | 'bootloader-locked'
  | 'hard-locked'
  | 'occupied'
  | 'used';

export type UnavailableCapabilityReason = 'no-capability' | 'no-support' | 'update-required';
export type UnavailableCapabilities = Record<string, UnavailableCapabilityReason>;

export type FirmwareRevisionError =
  | 'revision-mismatch'
  | 'firmware-version-unknown'
  | 'bootloader-hash-mismatch'
  | 'cannot-perform-check-offline'
  | 'other-error';

export type FirmwareRevisionCheckResult =
  { success: true } | { success: false; error: FirmwareRevisionError };

export type FirmwareHashError =
  | 'hash-mismatch'
  | 'takes-too-long'
  | 'check-skipped'
  | 'check-unsupported'
  | 'unknown-release'
  | 'other-error';

export type FirmwareHashCheckRecord = (
  | { success: true; warningPayload?: { lastErrorPayload: unknown } }
  | { success: false; error: FirmwareHashError; errorPayload?: unknown }
) & {
  /** How many runs have checked the device. */
  attemptCount?: number;
};

export type FirmwareAuthenticityChecks = {
  firmwareRevision: FirmwareRevisionCheckResult | null;
  firmwareHash: FirmwareHashCheckRecord | null;
};

export type KhpDeviceProperties = {
  internal_model: string;
  model_variant?: number;
  protocol_version_major: number;
  protocol_version_minor: number;
  pairing_methods: (string | number)[];
};

export type DeviceKhp = {
  properties?: KhpDeviceProperties;
  credentials?: KhpCredentials[];
};

type CommonDeviceRecord = {
  /** The library's own name of the attached device: a device that comes back gets a new one. */
  path: DeviceUniquePath;
  name: string;
  label: string;
  descriptor: { apiType: 'usb' | 'bluetooth'; id?: string };
};

export type UnreadableDevice = CommonDeviceRecord & {
  type: 'unreadable';
  error: string;
  hid: boolean;
  id?: undefined;
  state?: undefined;
  status?: undefined;
  mode?: undefined;
  features?: undefined;
};

export type UnacquiredDevice = CommonDeviceRecord & {
  type: 'unacquired';
  status?: DeviceStatus;
  transportSessionOwner?: string;
  khp?: DeviceKhp;
  id?: undefined;
  state?: undefined;
  mode?: undefined;
  features?: undefined;
};

export type AcquiredDevice = CommonDeviceRecord & {
  type: 'acquired';
  id: string | null;
  state?: DeviceState;
  status?: DeviceStatus;
  mode: FirmwareMode;
  color?: string;
  firmware?: FirmwareStatus;
  firmwareReleaseConfigInfo?: FirmwareReleaseConfigInfo;
  firmwareType?: FirmwareType;
  features: Features;
  unavailableCapabilities: UnavailableCapabilities;
  availableTranslations: FirmwareRelease['translations'];
  authenticityChecks: FirmwareAuthenticityChecks;
  khp?: DeviceKhp;
};

/** The one record that tells the app about a device, in every event and answer. */
export type DeviceMessageObject = UnreadableDevice | UnacquiredDevice | AcquiredDevice;

/** The device that ran a call, as its answer names it. */
export type DeviceIdentity = Pick<DeviceMessageObject, 'path'> & {
  state?: DeviceState;
  instance: number;
};

export type DeviceVersion = VersionArray;
