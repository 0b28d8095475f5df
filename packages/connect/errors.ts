import { TRANSPORT_ERROR } from '@korvel/transport';

/** Every code that the library itself raises, with its default message. Devices add their own "Failure_…" codes. */
const ERROR_CODES = {
  Init_NotInitialized: 'The device library has not been started',
  Method_InvalidParameter: 'Invalid parameter',
  Method_UnknownCoin: 'Coin not found',
  Method_NotAllowed: 'Method not allowed in this app',
  Method_Unsupported: 'Method not supported',
  Method_Override: 'A later call took the device over',
  Method_PermissionsNotGranted: 'Permissions not granted',
  Method_Interrupted: 'Call interrupted',
  Method_Cancel: 'Call cancelled',
  Device_NotFound: 'Device not found',
  Device_CallInProgress: 'Device call in progress',
  Device_FwException: 'Firmware not supported by this call',
  Device_ModeException: 'Device is in a mode that this call does not work in',
  Device_MissingCapability: 'Device lacks a capability that this call needs',
  Device_InitializeFailed: 'Device could not be opened',
  Device_Disconnected: 'Device disconnected',
  Device_OutcomeUnknown: 'It is not known whether the device did it',
  Device_UsedElsewhere: 'Device is used by another app',
  Device_InvalidState: 'Passphrase is incorrect',
  Device_KhpStateMissing: 'Device has no encrypted channel',
  Device_KhpPairingMethodsException: 'Device offers no pairing method that this app accepts',
  Device_KhpPairingTagInvalid: 'Pairing code not accepted',
  KhpDeviceLocked: 'Device is locked',
  KhpTransportBusy: 'Device is busy with another channel',
  KhpUnallocatedChannel: 'Device does not know this channel',
  KhpDecryptionFailed: 'Device could not read the message',
  KhpUnknownError: 'Unknown error of the encrypted channel',
  Transport_Missing: 'No connection to devices is running',
  Backend_NotSupported: 'Coin has no supported backend',
  Backend_Disconnected: 'Backend disconnected',
  Backend_PushUncertain: 'It is not known whether the transaction was sent',
  Deeplink_VersionMismatch: 'Link was made for a newer version of this app',
  Failure_UnknownCode: 'Unknown error',
  Failure_Busy: 'Device is busy',
  Failure_ActionCancelled: 'Action cancelled by user',
  Failure_EntropyCheck: 'The device did not use the randomness it was given',
  Runtime: 'Unexpected error',
} as const;

export type ErrorCode = keyof typeof ERROR_CODES;

export class KorvelError extends Error {
  override readonly name = 'KorvelError';

  constructor(
    /** One of the table, or a failure code of the device. */
    readonly code: string,
    message: string,
  ) {
    super(message);
  }
}

/** A transport failure that arose before the device was asked anything. */
export class TransportError extends Error {
  override readonly name = 'TransportError';

  /** Set where callers decide by it. */
  readonly code: ErrorCode | undefined;

  constructor(readonly reason: string) {
    super(reason);
    this.code =
      reason === TRANSPORT_ERROR.DEVICE_DISCONNECTED_DURING_ACTION
        ? 'Device_Disconnected'
        : undefined;
  }
}

export const TypedError = (code: ErrorCode, message?: string): KorvelError =>
  new KorvelError(code, message ?? ERROR_CODES[code]);

/** What a call ends with when it was cut short: who aborts says why, and that is kept. */
export const nestError = (reason: unknown): Error =>
  reason instanceof Error ? reason : TypedError('Method_Interrupted');

export type SerializedError = { code: string; message: string };

export const getErrorCode = (error: unknown): string | undefined => {
  const code = (error as { code?: unknown } | undefined)?.code;
  return typeof code === 'string' && code ? code : undefined;
};

const getErrorMessage = (error: unknown): string => {
  if (typeof error === 'string') return error;
  const message = (error as { message?: unknown } | undefined)?.message;
  return typeof message === 'string' ? message : ERROR_CODES.Failure_UnknownCode;
};

/** A plain record, fit to travel in a message. */
export const serializeError = (error: unknown): SerializedError => ({
  code: getErrorCode(error) ?? 'Failure_UnknownCode',
  message: getErrorMessage(error),
});

export const ERRORS = {
  ERROR_CODES,
  KorvelError,
  TransportError,
  TypedError,
  nestError,
  serializeError,
};
