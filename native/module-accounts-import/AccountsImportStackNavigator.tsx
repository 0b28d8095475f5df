import {
  type AccountsImportStackParamList,
  AccountsImportStackRoutes,
  createNativeStackNavigator,
  stackNavigationOptionsConfig,
} from '@velto-native/navigation';
import { SelectNetworkScreen } from './keyEntry/SelectNetworkScreen';
import { XpubScanScreen } from './keyEntry/XpubScanScreen';
import { AccountImportLoadingScreen } from './loading/AccountImportLoadingScreen';
import { AccountImportSummary } from './summary/AccountImportSummary';

export const AccountsImportStack = createNativeStackNavigator<AccountsImportStackParamList>();

export const AccountsImportStackNavigator = () => (
  <AccountsImportStack.Navigator
    initialRouteName={AccountsImportStackRoutes.SelectNetwork}
    screenOptions={stackNavigationOptionsConfig}
  >
    <AccountsImportStack.Screen
      name={AccountsImportStackRoutes.SelectNetwork}
      component={SelectNetworkScreen}
    />
    <AccountsImportStack.Screen
      name={AccountsImportStackRoutes.XpubScan}
      component={XpubScanScreen}
    />
    <AccountsImportStack.Group screenOptions={{ gestureEnabled: false }}>
      <AccountsImportStack.Screen
        name={AccountsImportStackRoutes.AccountImportLoading}
        component={AccountImportLoadingScreen}
      />
      <AccountsImportStack.Screen
        name={AccountsImportStackRoutes.AccountImportSummary}
        component={AccountImportSummary}
      />
    </AccountsImportStack.Group>
  </AccountsImportStack.Navigator>
);
