/*
 * Takes a user from the confirmation of an update through the installation and, if the device asks
 * for it, a confirmation of the pairing. The installation screen stays mounted while
 * KhpConfirmation lies on top of it. The step read with selectKhpStep links the two: one value
 * pushes the confirmation, and null together with an unlocked device takes it away again.
 */
import { StackActions, useFocusEffect, useNavigation } from '@react-navigation/native';
import { selectKhpStep } from '@velto-common/device';
import { useSelector } from '@velto-common/redux-utils';
import {
  ContinueOnKorvelScreenContent,
  selectIsDeviceConnectedAndKhpUnlocked,
  useDeviceLowBatteryAlert,
} from '@velto-native/device';
import {
  DeviceConnectionGuardScreen,
  useAgreeToKhpPairing,
  useDeviceConnectionGuard,
} from '@velto-native/device-authorization';
import {
  FirmwareInfoScreenContent,
  FirmwareInfoScreenFooter,
  FirmwareInstallationScreenContent,
} from '@velto-native/firmware';
import { Translation } from '@velto-native/intl';
import {
  createNativeStackNavigator,
  DynamicScreenHeader,
  FirmwareUpdateStackRoutes as Routes,
  Screen,
  ScreenHeader,
  stackNavigationOptionsConfig,
  useNavigateToInitialScreen,
} from '@velto-native/navigation';
import { useCallback } from 'react';
import { useLeaveFlow } from '../flows/DeviceFlowNavigator';

function ConfirmFirmwareUpdateScreen() {
  const navigation = useNavigation();
  const { showLowBatteryAlertIfNecessary } = useDeviceLowBatteryAlert();
  const install = () => {
    // A true result means that the battery alert is shown instead, and nothing is installed.
    // replace takes the confirmation off the stack, so going back from the installation can't
    // reach it.
    if (!showLowBatteryAlertIfNecessary())
      navigation.dispatch(StackActions.replace(Routes.FirmwareInstallation));
  };
  const goBack = () => navigation.goBack();
  return (
    <Screen
      header={
        <DynamicScreenHeader
          title={<Translation id="firmware.firmwareInfoScreen.title.update" />}
          subtitle={<Translation id="firmware.firmwareInfoScreen.subtitle" />}
          closeActionType="close"
          closeAction={goBack}
        />
      }
      footer={<FirmwareInfoScreenFooter onUpdateConfirmation={install} onCancel={goBack} />}
    >
      <FirmwareInfoScreenContent />
    </Screen>
  );
}

/** Goes on with the pairing, and shows the device when it asks for no more than a confirmation. */
function useInitiateKhpConnection() {
  const navigation = useNavigation();
  const initiateKhpConnection = useAgreeToKhpPairing();
  const step = useSelector(selectKhpStep);
  useFocusEffect(
    useCallback(() => {
      // Runs on focus and whenever step changes during focus. While KhpConfirmation is in front,
      // the screen below has no focus and can't push a second one.
      if (step === 'ConfirmOnlyConnection')
        navigation.dispatch(StackActions.push(Routes.KhpConfirmation));
    }, [step, navigation]),
  );
  return { initiateKhpConnection };
}

function FirmwareInstallationScreen() {
  const navigateToInitialScreen = useNavigateToInitialScreen();
  const step = useSelector(selectKhpStep);
  const { initiateKhpConnection } = useInitiateKhpConnection();
  // The step at the latest render decides what follows a success: BeforeConnectionInfo starts the
  // pairing, any other value leads to the initial screen. After a failure useLeaveFlow goes back
  // only if this screen is still focused.
  return (
    <FirmwareInstallationScreenContent
      navigationLocation="settings"
      onFirmwareInstallationSuccess={
        step === 'BeforeConnectionInfo' ? initiateKhpConnection : navigateToInitialScreen
      }
      onFirmwareInstallationFailure={useLeaveFlow()}
    />
  );
}

/** The device lets this phone in again; the installation below goes on by itself. */
function KhpConfirmationScreen() {
  const navigation = useNavigation();
  const step = useSelector(selectKhpStep);
  // Both parts are needed. Going back while step is still ConfirmOnlyConnection would give focus
  // to the installation screen, whose effect would push this one again.
  const isPaired = useSelector(selectIsDeviceConnectedAndKhpUnlocked) && step === null;
  useFocusEffect(
    useCallback(() => {
      if (isPaired && navigation.canGoBack()) navigation.goBack();
    }, [isPaired, navigation]),
  );
  return (
    <Screen isScrollable={false} header={<ScreenHeader closeActionType="close" />}>
      <ContinueOnKorvelScreenContent />
    </Screen>
  );
}

const Stack = createNativeStackNavigator();

/**
 * The guard is listed first so that a stack opened while it is visible starts there. When it is no
 * longer needed, its route disappears and ConfirmFirmwareUpdate, then the first in the list, takes
 * its place.
 */
export function FirmwareUpdateStackNavigator() {
  const { isDeviceConnectionGuardVisible } = useDeviceConnectionGuard();
  return (
    <Stack.Navigator screenOptions={stackNavigationOptionsConfig}>
      {isDeviceConnectionGuardVisible && (
        <Stack.Screen name={Routes.DeviceConnectionGuard}>
          {() => <DeviceConnectionGuardScreen />}
        </Stack.Screen>
      )}
      <Stack.Screen name={Routes.ConfirmFirmwareUpdate} component={ConfirmFirmwareUpdateScreen} />
      <Stack.Screen name={Routes.FirmwareInstallation} component={FirmwareInstallationScreen} />
      <Stack.Screen name={Routes.KhpConfirmation} component={KhpConfirmationScreen} />
    </Stack.Navigator>
  );
}
