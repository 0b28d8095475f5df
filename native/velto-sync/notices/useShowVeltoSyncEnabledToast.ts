import { useToast } from '@velto-native/alerts';
import { useTranslate } from '@velto-native/intl';
import { useCallback } from 'react';

export function useShowVeltoSyncEnabledToast() {
  const { showToast } = useToast();
  const { translate } = useTranslate();
  const showVeltoSyncEnabledToast = useCallback(
    () =>
      showToast({ intent: 'neutral', icon: 'check', message: translate('veltoSync.enabledToast') }),
    [showToast, translate],
  );
  return { showVeltoSyncEnabledToast };
}
