// Whether the device can show what it would sign, and the way to its update if it can't.
import { useNavigation } from '@react-navigation/native';
import { selectSelectedDevice, selectSelectedDeviceLabelOrName } from '@velto-common/device';
import {
  isYieldSupported,
  selectIsWrappedNativeFlowSupported,
  type VaultToken,
  type YieldFlowType,
} from '@velto-common/earn';
import { useSelector } from '@velto-common/redux-utils';
import { useAlert } from '@velto-native/alerts';
import { useTranslate } from '@velto-native/intl';
import { DeviceSettingsStackRoutes, RootStackRoutes } from '@velto-native/navigation';

export function useFirmwareUpdateAlert(featureName: string): () => void {
  const navigation = useNavigation();
  const { showAlert, hideAlert } = useAlert();
  const { translate } = useTranslate();
  const name = useSelector(selectSelectedDeviceLabelOrName);
  const say = (part: 'title' | 'primaryButtonTitle' | 'secondaryButtonTitle') =>
    translate(`moduleAccounts.accountDetail.stablecoinYield.firmwareUpdateAlert.${part}`);
  return () =>
    showAlert({
      title: say('title'),
      description: translate(
        'moduleAccounts.accountDetail.stablecoinYield.firmwareUpdateAlert.description',
        { name, featureName },
      ),
      primaryButtonTitle: say('primaryButtonTitle'),
      primaryButtonColorProps: { intent: 'info', priority: 'primary' },
      onPressPrimaryButton: () => {
        hideAlert();
        navigation.navigate(RootStackRoutes.DeviceSettingsStack, {
          screen: DeviceSettingsStackRoutes.DeviceFirmware,
          params: { closeActionType: 'close' },
        });
      },
      secondaryButtonTitle: say('secondaryButtonTitle'),
      secondaryButtonColorProps: { intent: 'info', priority: 'secondary' },
      testID: '@account-detail/stablecoin-yield/firmware-update-alert',
    });
}

export function useWrappedNativeFirmwareUpdateAlert() {
  const { translate } = useTranslate();
  return {
    isFirmwareSupported: useSelector(selectIsWrappedNativeFlowSupported),
    showFirmwareUpdateAlert: useFirmwareUpdateAlert(
      translate('earn.wrappedNativeToken.featureName'),
    ),
  };
}

export type YieldFirmwareGate = {
  isFirmwareSupported: (options: { flowType: YieldFlowType; vaultToken?: VaultToken }) => boolean;
  showFirmwareUpdateAlert: () => void;
};

export function useStablecoinYieldFirmwareUpdateAlert(): YieldFirmwareGate {
  const { translate } = useTranslate();
  const device = useSelector(selectSelectedDevice);
  return {
    isFirmwareSupported: (options) => isYieldSupported(device, options),
    showFirmwareUpdateAlert: useFirmwareUpdateAlert(translate('earn.defiYield')),
  };
}
