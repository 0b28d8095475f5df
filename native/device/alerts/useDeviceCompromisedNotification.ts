import type { FirmwareRevisionCheckResult } from '@korvel/connect';
import {
  getIsRevisionCheckErrorWithNotification,
  selectSelectedDeviceFirmwareRevisionCheckErrorIfEnabled,
} from '@velto-common/firmware-authenticity';
import { useSelector } from '@velto-common/redux-utils';
import { useToast } from '@velto-native/alerts';
import { type TranslationKey, useTranslate } from '@velto-native/intl';
import { useEffect } from 'react';

type RevisionError = Extract<FirmwareRevisionCheckResult, { success: false }>['error'];

const messages: Partial<Record<RevisionError, TranslationKey>> = {
  'other-error': 'moduleDevice.toasts.firmwareRevisionCheckOtherError',
};

/** Says once that the firmware could not be checked, each time that happens. */
export function useDeviceCompromisedNotification(): void {
  const error = useSelector(selectSelectedDeviceFirmwareRevisionCheckErrorIfEnabled);
  const { showToast } = useToast();
  const { translate } = useTranslate();
  useEffect(() => {
    const message = error && getIsRevisionCheckErrorWithNotification(error) && messages[error];
    if (message) showToast({ intent: 'critical', icon: 'warning', message: translate(message) });
  }, [error, showToast, translate]);
}
