import {
  createNativeStackNavigator,
  SettingsStackRoutes as Routes,
  type SettingsStackParamList,
  stackNavigationOptionsConfig,
} from '@velto-native/navigation';
import { SettingsTradingLocationScreen } from '@velto-native/trading-residence';
import { SettingsVeltoSyncScreen } from '@velto-native/velto-sync';
import type { ComponentType } from 'react';
import { SettingsAdvancedScreen } from './advanced/SettingsAdvancedScreen';
import {
  TurnOffDeviceAuthenticityCheckScreen,
  TurnOffFirmwareAuthenticityCheckScreen,
} from './advanced/turnOffScreens';
import { SettingsAutoEjectScreen } from './autoEject/SettingsAutoEjectScreen';
import { SettingsNetworkBackendsScreen } from './networks/SettingsNetworkBackendsScreen';
import { SettingsNetworksScreen } from './networks/SettingsNetworksScreen';
import { SettingsPreferencesScreen } from './preferences/SettingsPreferencesScreen';
import { SettingsPrivacyScreen } from './privacy/SettingsPrivacyScreen';
import { SettingsDustPhishingScreen } from './security/SettingsDustPhishingScreen';
import { SettingsSecurityScreen } from './security/SettingsSecurityScreen';
import { SettingsAppLogScreen } from './support/SettingsAppLogScreen';
import { SettingsSupportScreen } from './support/SettingsSupportScreen';

const Stack = createNativeStackNavigator<SettingsStackParamList>();

type Props = {
  /** Another module's: the developer tools. */
  devUtils: Record<
    | Routes.SettingsDevUtils
    | Routes.SettingsMessageSystemExperiments
    | Routes.SettingsMessageSystemManager,
    ComponentType
  >;
};

export const SettingsStackNavigator = ({ devUtils }: Props) => (
  <Stack.Navigator screenOptions={stackNavigationOptionsConfig}>
    <Stack.Screen name={Routes.SettingsPreferences} component={SettingsPreferencesScreen} />
    <Stack.Screen name={Routes.SettingsNetworks} component={SettingsNetworksScreen} />
    <Stack.Screen name={Routes.SettingsNetworkBackends} component={SettingsNetworkBackendsScreen} />
    <Stack.Screen name={Routes.SettingsPrivacy} component={SettingsPrivacyScreen} />
    <Stack.Screen name={Routes.SettingsSecurity} component={SettingsSecurityScreen} />
    <Stack.Screen name={Routes.SettingsDustPhishing} component={SettingsDustPhishingScreen} />
    <Stack.Screen name={Routes.SettingsSupport} component={SettingsSupportScreen} />
    <Stack.Screen name={Routes.SettingsAppLog} component={SettingsAppLogScreen} />
    <Stack.Screen name={Routes.SettingsAutoEject} component={SettingsAutoEjectScreen} />
    <Stack.Screen name={Routes.SettingsVeltoSync} component={SettingsVeltoSyncScreen} />
    <Stack.Screen name={Routes.SettingsTradingLocation} component={SettingsTradingLocationScreen} />
    <Stack.Screen name={Routes.SettingsAdvanced} component={SettingsAdvancedScreen} />
    <Stack.Screen
      name={Routes.TurnOffFirmwareAuthenticityCheck}
      component={TurnOffFirmwareAuthenticityCheckScreen}
    />
    <Stack.Screen
      name={Routes.TurnOffDeviceAuthenticityCheck}
      component={TurnOffDeviceAuthenticityCheckScreen}
    />
    {Object.entries(devUtils).map(([name, component]) => (
      <Stack.Screen key={name} name={name as Routes.SettingsDevUtils} component={component} />
    ))}
  </Stack.Navigator>
);
