import { bluetoothActions } from '@velto-common/bluetooth';
import { useDispatch } from '@velto-common/redux-utils';
import { useAlert } from '@velto-native/alerts';
import { useTranslate } from '@velto-native/intl';
import { useMemo } from 'react';
import { useBluetoothSettings } from './useBluetoothSettings';

export function useBluetoothAlerts() {
  const dispatch = useDispatch();
  const { showAlert } = useAlert();
  const { translate } = useTranslate();
  const { openBluetoothSettings } = useBluetoothSettings();
  return useMemo(() => {
    const showSystemUnpairingAlert = (): void =>
      showAlert({
        type: 'bluetoothSystemUnpairing',
        pictogramVariant: 'warning',
        title: translate('bluetooth.systemUnpairing.title'),
        description: translate('bluetooth.systemUnpairing.description'),
        primaryButtonTitle: translate('bluetooth.systemUnpairing.openSettingsButton'),
        onPressPrimaryButton: async () => {
          await openBluetoothSettings();
          // The app can't see whether it was done: the user has to say so.
          showSystemUnpairingAlert();
        },
        secondaryButtonTitle: translate('bluetooth.systemUnpairing.doneButton'),
        onPressSecondaryButton: () =>
          dispatch(bluetoothActions.setIsDeviceOsUnpairingRequired(false)),
      });
    return { showSystemUnpairingAlert };
  }, [dispatch, openBluetoothSettings, showAlert, translate]);
}
