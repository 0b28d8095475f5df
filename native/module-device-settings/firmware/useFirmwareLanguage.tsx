/*
 * Changes the language of the device and shows the flow that goes with it. changeFirmwareLanguage
 * opens the stack, waits for the device, sends the request and tells the result by toast or alert.
 * The stack only shows the guard or the question; the request itself is made by the hook, on
 * behalf of the screen that called it.
 */
import { useNavigation } from '@react-navigation/native';
import { LANGUAGES } from '@velto-common/wallet-constants';
import { useAlert, useToast } from '@velto-native/alerts';
import { useAskDevice } from '@velto-native/device';
import { useDeviceReadyEvents } from '@velto-native/device-authorization';
import { Translation } from '@velto-native/intl';
import {
  DeviceSettingsStackRoutes,
  FirmwareLanguageStackRoutes,
  RootStackRoutes,
} from '@velto-native/navigation';
import { DeviceFlowNavigator } from '../flows/DeviceFlowNavigator';

export type FirmwareLanguage = keyof typeof LANGUAGES;

/** Has the device speak another language; resolves when its user knows how that ended. */
export function useFirmwareLanguage() {
  const navigation = useNavigation();
  const { waitForDevice } = useDeviceReadyEvents();
  const askDevice = useAskDevice();
  const { showToast } = useToast();
  const { showAlert } = useAlert();
  // The screen that asked is in front again when the user has left the flow himself.
  const leave = () => {
    // The reverse of the test in useLeaveFlow: this navigation belongs to the screen that asked,
    // so a lack of focus means that the flow still covers it.
    if (!navigation.isFocused() && navigation.canGoBack()) navigation.goBack();
  };
  const changeFirmwareLanguage = async (language: FirmwareLanguage): Promise<void> => {
    navigation.navigate(RootStackRoutes.DeviceSettingsStack, {
      screen: DeviceSettingsStackRoutes.FirmwareLanguageStack,
    });
    // Heard from now on: the stack says it as soon as it is in front.
    if (!(await waitForDevice())) return;
    const answer = await askDevice((connect, device) =>
      connect.changeLanguage({ device, language }),
    );
    if (answer.outcome === 'success') {
      const languageName = LANGUAGES[language].name;
      showToast({
        intent: 'neutral',
        message: <Translation id="firmware.changeLanguage.success" values={{ languageName }} />,
      });
    }
    // A cancellation closes the flow without a message. Any other failure goes on to the alert and
    // leaves the flow open until its button is pressed, since leave is handed over there, not
    // called.
    if (answer.outcome === 'success' || answer.outcome === 'cancelled') return leave();
    showAlert({
      pictogramVariant: 'critical',
      title: <Translation id="firmware.changeLanguage.failure.title" />,
      description: <Translation id="firmware.changeLanguage.failure.description" />,
      primaryButtonTitle: <Translation id="generic.buttons.gotIt" />,
      primaryButtonColorProps: { intent: 'critical', priority: 'primary' },
      onPressPrimaryButton: leave,
    });
  };
  return { changeFirmwareLanguage };
}

/**
 * No onReady is passed, because changeFirmwareLanguage already sends the request; asking here as
 * well would send it twice.
 */
export const FirmwareLanguageStackNavigator = () => (
  <DeviceFlowNavigator questionRoute={FirmwareLanguageStackRoutes.ConfirmLanguageChange} />
);
