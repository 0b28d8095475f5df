/** The texts are compared with by callers, who see them as error messages. */
export const TRANSPORT_ERROR = {
  ALREADY_LISTENING: 'already listening',
  DEVICE_NOT_FOUND: 'device not found',
  SESSION_WRONG_PREVIOUS: 'wrong previous session',
  SESSION_NOT_FOUND: 'session not found',
  DEVICE_DISCONNECTED_DURING_ACTION: 'device disconnected during action',
  UNEXPECTED_ERROR: 'unexpected error',
  INTERFACE_UNABLE_TO_OPEN_DEVICE: 'Unable to open device',
  INTERFACE_UNABLE_TO_CLOSE_DEVICE: 'Unable to close device',
  INTERFACE_DATA_TRANSFER: 'A transfer error has occurred',
  LIBUSB_ERROR_ACCESS: 'LIBUSB_ERROR_ACCESS',
  ABORTED_BY_SIGNAL: 'Aborted by signal',
  ABORTED_BY_TIMEOUT: 'Aborted by timeout',
  HTTP_ERROR: 'Network request failed',
  WRONG_RESULT_TYPE: 'Wrong result type',
  OTHER_CALL_IN_PROGRESS: 'other call in progress',
  WRONG_ENVIRONMENT: 'This transport can not be used in this environment',
  PROTOCOL_MALFORMED: 'Malformed protocol format',
  PROTOCOL_MISSMATCH_VERSION: 'Unexpected protocol version',
  KHP_STATE_ERROR: 'KHP state error',
} as const;

export type TransportFailure = { success: false; error: { code: string; message?: string } };
export type TransportResult<T = undefined> = { success: true; payload: T } | TransportFailure;

export const success = <T>(payload: T) => ({ success: true as const, payload });
export const error = ({ code, message }: { code: string; message?: string }): TransportFailure => ({
  success: false,
  error: message === undefined ? { code } : { code, message },
});

/** A failure with the error's text as its code where callers expect that code, else an unexpected one. */
export function unknownError(cause: unknown, expected: readonly string[] = []): TransportFailure {
  const text = cause instanceof Error ? cause.message : String(cause);
  return expected.includes(text)
    ? error({ code: text })
    : error({ code: TRANSPORT_ERROR.UNEXPECTED_ERROR, message: text });
}

const WITHOUT_DEVICE: readonly string[] = [
  TRANSPORT_ERROR.DEVICE_NOT_FOUND,
  TRANSPORT_ERROR.SESSION_WRONG_PREVIOUS,
  TRANSPORT_ERROR.SESSION_NOT_FOUND,
  TRANSPORT_ERROR.DEVICE_DISCONNECTED_DURING_ACTION,
  TRANSPORT_ERROR.INTERFACE_UNABLE_TO_OPEN_DEVICE,
  TRANSPORT_ERROR.LIBUSB_ERROR_ACCESS,
  TRANSPORT_ERROR.HTTP_ERROR,
  TRANSPORT_ERROR.WRONG_ENVIRONMENT,
];

/** Whether the text names a failure that no exchange with the device led to. */
export const isErrorWithoutDeviceInteraction = (text: string): boolean =>
  WITHOUT_DEVICE.includes(text);
