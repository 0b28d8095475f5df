import { exhaustive } from '@korvel/utils';
import { selectIsDeviceConnected } from '@velto-common/device';
import type { RootState } from '@velto-common/redux-utils';
import { type LabelFailure, selectIsVeltoSyncEnabled } from '@velto-common/velto-sync';
import { useToast } from '@velto-native/alerts';
import { type TranslationKey, useTranslate } from '@velto-native/intl';
import { useCallback } from 'react';
import { useStore } from 'react-redux';

export const veltoSyncErrorMessageMap = {
  DeviceCancelled: 'veltoSync.errors.deviceCancelled',
  DeviceError: 'veltoSync.errors.deviceError',
  VeltoSyncUpdateError: 'veltoSync.errors.veltoSyncUpdateError',
  VeltoSyncUnavailableOnDeviceError: 'veltoSync.errors.veltoSyncUnavailable',
  VeltoSyncFirmwareUpgradeNeededDeviceErrorType: 'veltoSync.errors.veltoSyncUnavailable',
  QuotaManagerCommunicationFailed: 'veltoSync.errors.quotaManagerCommunicationFailed',
} as const satisfies Partial<Record<LabelFailure['type'], TranslationKey>>;

/** The text for a failure, if it is one to talk about. */
export function getVeltoSyncErrorMessage(
  { type }: Pick<LabelFailure, 'type'>,
  isDeviceConnected: boolean,
): TranslationKey | undefined {
  switch (type) {
    case 'VeltoSyncUnavailableOnDeviceError':
    case 'VeltoSyncFirmwareUpgradeNeededDeviceErrorType':
    case 'DeviceCancelled':
    case 'VeltoSyncUpdateError':
    case 'QuotaManagerCommunicationFailed':
      return veltoSyncErrorMessageMap[type];
    // A device that was unplugged has failed as well, and its user knows why.
    case 'DeviceError':
      return isDeviceConnected ? veltoSyncErrorMessageMap[type] : undefined;
    case 'DeviceNotConnectedError':
    case 'WriteModeRequiredForAllocation':
      return undefined;
    default:
      return exhaustive(type);
  }
}

export function useVeltoSyncErrorHandler() {
  const { getState } = useStore<RootState>();
  const { showToast } = useToast();
  const { translate } = useTranslate();
  const handleVeltoSyncError = useCallback(
    (error: Pick<LabelFailure, 'type'>) => {
      // Switched off while a server was slow, nothing has failed that its user still wants.
      if (!selectIsVeltoSyncEnabled(getState())) return;
      const message = getVeltoSyncErrorMessage(error, selectIsDeviceConnected(getState()));
      if (message) showToast({ intent: 'critical', icon: 'warning', message: translate(message) });
    },
    [getState, showToast, translate],
  );
  return { handleVeltoSyncError };
}
