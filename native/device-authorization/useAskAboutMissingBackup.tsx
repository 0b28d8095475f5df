import { KorvelConnect, UI_RESPONSE } from '@korvel/connect';
import { type RootState, useSelector } from '@velto-common/redux-utils';
import { useAlert } from '@velto-native/alerts';
import { Translation } from '@velto-native/intl';
import { useEffect } from 'react';
import { useStore } from 'react-redux';
import { selectMissingBackupQuestion } from './authorizationSlice';

const ALERT_TYPE = 'missing-backup';

/** Before a key is given away that money may come to: the call waits for the answer, and the device with it. */
export function useAskAboutMissingBackup(): void {
  const { getState } = useStore<RootState>();
  const { showAlert, hideAlert } = useAlert();
  const question = useSelector(selectMissingBackupQuestion);
  useEffect(() => {
    if (!question) return;
    const { requestId, callId } = question;
    showAlert({
      type: ALERT_TYPE,
      pictogramVariant: 'warning',
      title: <Translation id="moduleDeviceOnboarding.backupNotSetSheet.title" />,
      description: <Translation id="moduleDeviceOnboarding.backupNotSetSheet.subtitle" />,
      testID: '@device-authorization/missing-backup',
      primaryButtonTitle: <Translation id="generic.buttons.continue" />,
      onPressPrimaryButton: () =>
        KorvelConnect.uiResponse({
          type: UI_RESPONSE.RECEIVE_CONFIRMATION,
          payload: true,
          requestId,
        }),
      secondaryButtonTitle: <Translation id="generic.buttons.cancel" />,
      // In place of a no, which callers would take for a failure.
      onPressSecondaryButton: () => KorvelConnect.cancel({ callId }),
      onUnanswered: () => {
        // Once the call is over, this would end the next one.
        if (selectMissingBackupQuestion(getState()) === question) KorvelConnect.cancel({ callId });
      },
    });
    return () => hideAlert(ALERT_TYPE);
  }, [question, getState, showAlert, hideAlert]);
}
