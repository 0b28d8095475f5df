// Every failure here is a plain record that its type names: none is thrown at a caller.
import type {
  DeviceCancelledErr,
  DeviceError,
  DeviceNotConnectedError,
} from '@velto-common/device';
import type { VeltoSyncOwnerId } from './identifiers';

export const CreateVeltoSyncOwnerError = (message: string) => ({
  type: 'CreateVeltoSyncOwnerError' as const,
  message,
});
/** The table refused the label. */
export const createVeltoSyncUpdateError = (caused: unknown) => ({
  type: 'VeltoSyncUpdateError' as const,
  caused,
});
export const VeltoSyncUnavailableOnDeviceError = () => ({
  type: 'VeltoSyncUnavailableOnDeviceError' as const,
});
export const ProofOfDelegatedSignFailed = (caused: unknown) => ({
  type: 'ProofOfDelegatedSignFailed' as const,
  caused,
});
export const QuotaManagerCommunicationFailed = (caused: HttpError | FetchError) => ({
  type: 'QuotaManagerCommunicationFailed' as const,
  caused,
});
/** Reading alone gets a wallet no space on the relay. */
export const WriteModeRequiredForAllocation = () => ({
  type: 'WriteModeRequiredForAllocation' as const,
});

export type HttpError = { type: 'HttpError'; code: number; message: string };
export type FetchError = { type: 'FetchError'; message: string };

export type DeviceFailure = ReturnType<
  typeof DeviceError | typeof DeviceCancelledErr | typeof DeviceNotConnectedError
>;
export type KeysFailure = DeviceFailure | ReturnType<typeof VeltoSyncUnavailableOnDeviceError>;

/** What keeps a wallet's labels from syncing. */
export type EnsureFailure =
  | KeysFailure
  | { type: 'VeltoSyncFirmwareUpgradeNeededDeviceErrorType' }
  | ReturnType<typeof WriteModeRequiredForAllocation | typeof QuotaManagerCommunicationFailed>;

export type VeltoSyncUpdateError = ReturnType<typeof createVeltoSyncUpdateError>;
/** What can keep a label from being written: screens show a text for most of them. */
export type LabelFailure = EnsureFailure | VeltoSyncUpdateError;

/** What the relay tells of its own accord. No screen shows it. */
export type VeltoSyncRelayError =
  | { type: 'RelayQuotaExceeded'; ownerId: VeltoSyncOwnerId }
  | { type: 'RelayOther'; message: string };
