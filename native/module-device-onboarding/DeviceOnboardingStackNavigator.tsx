import { FlowDeviceProvider } from '@velto-native/device';
import {
  createNativeStackNavigator,
  type DeviceOnboardingStackParamList,
  DeviceOnboardingStackRoutes as Routes,
  stackNavigationOptionsConfig,
} from '@velto-native/navigation';
import type { ComponentType } from 'react';
import { WalletBackupTutorialScreen } from './backupTutorial/WalletBackupTutorialScreen';
import { CongratulationsScreen } from './finish/CongratulationsScreen';
import { CreatePinScreen } from './finish/CreatePinScreen';
import {
  ConfirmFirmwareUpdateScreen,
  FirmwareInfoScreen,
  FirmwareInstallationScreen,
} from './firmware/screens';
import {
  KhpCodeEntryScreen,
  KhpConfirmationScreen,
  KhpPairingInfoScreen,
  KhpPairingSuccessScreen,
} from './pairing/screens';
import { WalletBackupRecapScreen, WalletRecoveryRecapScreen } from './recap/recapScreens';
import { DeviceDisconnectedScreen } from './start/DeviceDisconnectedScreen';
import { SecurityCheckScreen } from './start/SecurityCheckScreen';
import { SuspiciousDeviceScreen } from './start/SuspiciousDeviceScreen';
import { UninitializedDeviceLandingScreen } from './start/UninitializedDeviceLandingScreen';
import { useBeginAnew } from './start/useBeginAnew';
import { useReportOnboardingStepViewedAnalytics } from './stepAnalytics';
import { CreateOrRecoverCrossroadsScreen } from './wallet/CreateOrRecoverCrossroadsScreen';
import { CreateWalletLoadingScreen } from './wallet/CreateWalletLoadingScreen';
import {
  DeviceAuthenticityScreen,
  DeviceAuthenticitySuccessScreen,
  DeviceTutorialScreen,
} from './wallet/deviceSteps';
import { RecoveryInstructionsScreen } from './wallet/RecoveryInstructionsScreen';
import { WalletCreatedSuccessScreen } from './wallet/WalletCreatedSuccessScreen';
import { WalletCreationScreen } from './wallet/WalletCreationScreen';
import { WalletRecoveryScreen } from './wallet/WalletRecoveryScreen';

const Stack = createNativeStackNavigator<DeviceOnboardingStackParamList>();

/** In the order in which a user meets them. */
const screens: Record<Routes, ComponentType> = {
  [Routes.DeviceDisconnected]: DeviceDisconnectedScreen,
  [Routes.UninitializedDeviceLanding]: UninitializedDeviceLandingScreen,
  [Routes.SuspiciousDevice]: SuspiciousDeviceScreen,
  [Routes.SecurityCheck]: SecurityCheckScreen,
  [Routes.FirmwareInfo]: FirmwareInfoScreen,
  [Routes.ConfirmFirmwareUpdate]: ConfirmFirmwareUpdateScreen,
  [Routes.FirmwareInstallation]: FirmwareInstallationScreen,
  [Routes.KhpPairingInfo]: KhpPairingInfoScreen,
  [Routes.KhpConfirmation]: KhpConfirmationScreen,
  [Routes.KhpCodeEntry]: KhpCodeEntryScreen,
  [Routes.KhpPairingSuccess]: KhpPairingSuccessScreen,
  [Routes.DeviceAuthenticity]: DeviceAuthenticityScreen,
  [Routes.DeviceAuthenticitySuccess]: DeviceAuthenticitySuccessScreen,
  [Routes.DeviceTutorial]: DeviceTutorialScreen,
  [Routes.CreateOrRecoverCrossroads]: CreateOrRecoverCrossroadsScreen,
  [Routes.CreateWalletLoading]: CreateWalletLoadingScreen,
  [Routes.WalletBackupTutorial]: WalletBackupTutorialScreen,
  [Routes.WalletCreation]: WalletCreationScreen,
  [Routes.WalletCreatedSuccess]: WalletCreatedSuccessScreen,
  [Routes.WalletBackupRecap]: WalletBackupRecapScreen,
  [Routes.RecoveryInstructions]: RecoveryInstructionsScreen,
  [Routes.WalletRecovery]: WalletRecoveryScreen,
  [Routes.WalletRecoveryRecap]: WalletRecoveryRecapScreen,
  [Routes.CreatePin]: CreatePinScreen,
  [Routes.Congratulations]: CongratulationsScreen,
};

export function DeviceOnboardingStackNavigator() {
  const { reportStepViewed } = useReportOnboardingStepViewedAnalytics();
  return (
    <FlowDeviceProvider onReplaced={useBeginAnew()}>
      <Stack.Navigator
        initialRouteName={Routes.CreateOrRecoverCrossroads}
        screenOptions={stackNavigationOptionsConfig}
        screenListeners={({ route }) => ({ focus: () => reportStepViewed(route.name) })}
      >
        {Object.entries(screens).map(([name, component]) => (
          <Stack.Screen key={name} name={name as Routes} component={component} />
        ))}
      </Stack.Navigator>
    </FlowDeviceProvider>
  );
}
