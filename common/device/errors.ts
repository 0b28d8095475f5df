export const DeviceError = (message: string) => ({ type: 'DeviceError' as const, message });

export const DeviceNotConnectedError = (message = 'Device is not connected') => ({
  type: 'DeviceNotConnectedError' as const,
  message,
});

export const DeviceCancelledErr = () => ({ type: 'DeviceCancelled' as const });

export const isCanceledErrorMessage = (message?: string): boolean =>
  message?.toLocaleLowerCase().includes('cancelled') ?? false;

const IGNORED_ENTROPY_CHECK_ERRORS = [
  'unexpected error',
  'A transfer error has occurred',
  'device disconnected during action',
];

/** A broken link during the check says nothing about the device. */
export const getIsIgnoredEntropyCheckError = (message: string): boolean =>
  IGNORED_ENTROPY_CHECK_ERRORS.includes(message);
