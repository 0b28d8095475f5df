import {
  createNativeStackNavigator,
  type DeviceSettingsStackParamList,
  DeviceSettingsStackRoutes as Routes,
  stackNavigationOptionsConfig,
} from '@velto-native/navigation';
import type { ComponentType } from 'react';
import { DeviceCheckBackupStackNavigator } from './checkBackup/DeviceCheckBackupStackNavigator';
import { DeviceFirmwareScreen } from './firmware/DeviceFirmwareScreen';
import { FirmwareUpdateStackNavigator } from './firmware/FirmwareUpdateStackNavigator';
import { FirmwareLanguageStackNavigator } from './firmware/useFirmwareLanguage';
import { DeviceAuthenticityStackNavigator } from './flows/authenticity';
import { DeviceAutoConnectStackNavigator } from './flows/autoConnect';
import { ForgetDeviceStackNavigator } from './flows/forget';
import { DeviceMakeBackupStackNavigator } from './flows/makeBackup';
import { DevicePassphraseStackNavigator } from './flows/passphrase';
import { DevicePinProtectionStackNavigator } from './flows/pin';
import { asSettingsFlow } from './flows/SettingsFlow';
import { WipeDeviceScreen, WipeDeviceStackNavigator } from './flows/wipe';
import { DeviceNameStackNavigator } from './name/DeviceNameStackNavigator';
import { DeviceSettingsScreen } from './root/DeviceSettingsScreen';
import {
  BackupAndPassphraseScreen,
  DeviceAuthenticityScreen,
  DeviceConnectionScreen,
} from './root/frontScreens';
import { asSettingsScreen } from './root/settingsScreen';

const Stack = createNativeStackNavigator<DeviceSettingsStackParamList>();

const screens: Record<Routes, ComponentType> = {
  [Routes.DeviceSettings]: asSettingsScreen(DeviceSettingsScreen),
  [Routes.DeviceConnection]: asSettingsScreen(DeviceConnectionScreen),
  [Routes.DeviceBackupAndPassphrase]: asSettingsScreen(BackupAndPassphraseScreen),
  [Routes.DeviceAuthenticity]: asSettingsScreen(DeviceAuthenticityScreen),
  [Routes.WipeDevice]: asSettingsFlow(WipeDeviceScreen),
  [Routes.ForgetDevice]: asSettingsFlow(ForgetDeviceStackNavigator),
  [Routes.DevicePassphraseStack]: asSettingsFlow(DevicePassphraseStackNavigator),
  [Routes.DeviceAuthenticityStack]: asSettingsFlow(DeviceAuthenticityStackNavigator),
  [Routes.WipeDeviceStack]: WipeDeviceStackNavigator,
  [Routes.DeviceCheckBackupStack]: asSettingsFlow(DeviceCheckBackupStackNavigator),
  [Routes.DeviceMakeBackupStack]: asSettingsFlow(DeviceMakeBackupStackNavigator),
  [Routes.DevicePinProtectionStack]: asSettingsFlow(DevicePinProtectionStackNavigator),
  [Routes.FirmwareLanguageStack]: asSettingsFlow(FirmwareLanguageStackNavigator),
  [Routes.DeviceFirmware]: asSettingsScreen(DeviceFirmwareScreen),
  [Routes.FirmwareUpdateStack]: asSettingsFlow(FirmwareUpdateStackNavigator),
  [Routes.DeviceAutoConnectStack]: asSettingsFlow(DeviceAutoConnectStackNavigator),
  [Routes.DeviceNameStack]: asSettingsFlow(DeviceNameStackNavigator),
};

export const DeviceSettingsStackNavigator = () => (
  <Stack.Navigator screenOptions={stackNavigationOptionsConfig}>
    {Object.entries(screens).map(([name, component]) => (
      <Stack.Screen key={name} name={name as Routes} component={component} />
    ))}
  </Stack.Navigator>
);
