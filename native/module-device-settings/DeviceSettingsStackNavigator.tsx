import { createNativeStackNavigator } from '@react-navigation/native-stack';
import {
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
import { DevicePassphraseStackNavigator } from './flows/passphrase';
import { DevicePinProtectionStackNavigator } from './flows/pin';
import { WipeDeviceScreen, WipeDeviceStackNavigator } from './flows/wipe';
import { DeviceNameStackNavigator } from './name/DeviceNameStackNavigator';
import { DeviceSettingsScreen } from './root/DeviceSettingsScreen';
import {
  BackupAndPassphraseScreen,
  DeviceAuthenticityScreen,
  DeviceConnectionScreen,
} from './root/frontScreens';

const Stack = createNativeStackNavigator<DeviceSettingsStackParamList>();

const screens: Record<Routes, ComponentType> = {
  [Routes.DeviceSettings]: DeviceSettingsScreen,
  [Routes.DeviceConnection]: DeviceConnectionScreen,
  [Routes.DeviceBackupAndPassphrase]: BackupAndPassphraseScreen,
  [Routes.DeviceAuthenticity]: DeviceAuthenticityScreen,
  [Routes.WipeDevice]: WipeDeviceScreen,
  [Routes.ForgetDevice]: ForgetDeviceStackNavigator,
  [Routes.DevicePassphraseStack]: DevicePassphraseStackNavigator,
  [Routes.DeviceAuthenticityStack]: DeviceAuthenticityStackNavigator,
  [Routes.WipeDeviceStack]: WipeDeviceStackNavigator,
  [Routes.DeviceCheckBackupStack]: DeviceCheckBackupStackNavigator,
  [Routes.DevicePinProtectionStack]: DevicePinProtectionStackNavigator,
  [Routes.FirmwareLanguageStack]: FirmwareLanguageStackNavigator,
  [Routes.DeviceFirmware]: DeviceFirmwareScreen,
  [Routes.FirmwareUpdateStack]: FirmwareUpdateStackNavigator,
  [Routes.DeviceAutoConnectStack]: DeviceAutoConnectStackNavigator,
  [Routes.DeviceNameStack]: DeviceNameStackNavigator,
};

export const DeviceSettingsStackNavigator = () => (
  <Stack.Navigator screenOptions={stackNavigationOptionsConfig}>
    {Object.entries(screens).map(([name, component]) => (
      <Stack.Screen key={name} name={name as Routes} component={component} />
    ))}
  </Stack.Navigator>
);
