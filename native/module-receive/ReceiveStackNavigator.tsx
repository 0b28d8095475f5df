import { selectIsReceivingBlocked } from '@velto-common/receive';
import { useSelector } from '@velto-common/redux-utils';
import {
  createNativeStackNavigator,
  type ReceiveStackParamList,
  ReceiveStackRoutes,
  stackNavigationOptionsConfig,
} from '@velto-native/navigation';
import type { ReactElement } from 'react';
import { ReceiveFreshAddressScreen } from './address/ReceiveFreshAddressScreen';
import { ReceiveAddressDetailScreen } from './addressList/ReceiveAddressDetailScreen';
import { ReceiveAddressListScreen } from './addressList/ReceiveAddressListScreen';
import { ReceiveAccountsScreen } from './choose/ReceiveAccountsScreen';
import { ReceiveCrossroadsScreen } from './choose/ReceiveCrossroadsScreen';
import { ReceiveDiscoveryScreen } from './choose/ReceiveDiscoveryScreen';
import { ReceiveBlockedDeviceCompromisedScreen } from './ReceiveBlockedDeviceCompromisedScreen';
import { ReceiveAddressVerificationStackNavigator } from './verification/ReceiveAddressVerificationStackNavigator';

const Stack = createNativeStackNavigator<ReceiveStackParamList>();

type LayoutProps = { children: ReactElement; route: { params?: object } };

/** Around each screen of the flow, so that no road into it leads past. */
function UnlessBlocked({ children, route }: LayoutProps) {
  const { accountKey } = (route.params ?? {}) as { accountKey?: string };
  const isBlocked = useSelector((state) => selectIsReceivingBlocked(state, accountKey));
  return isBlocked ? <ReceiveBlockedDeviceCompromisedScreen /> : children;
}

export const ReceiveStackNavigator = () => (
  <Stack.Navigator
    initialRouteName={ReceiveStackRoutes.ReceiveAccounts}
    screenOptions={stackNavigationOptionsConfig}
    screenLayout={(props) => <UnlessBlocked {...props} />}
  >
    <Stack.Screen name={ReceiveStackRoutes.ReceiveCrossroads} component={ReceiveCrossroadsScreen} />
    <Stack.Screen name={ReceiveStackRoutes.ReceiveDiscovery} component={ReceiveDiscoveryScreen} />
    <Stack.Screen name={ReceiveStackRoutes.ReceiveAccounts} component={ReceiveAccountsScreen} />
    <Stack.Screen name={ReceiveStackRoutes.ReceiveAddress} component={ReceiveFreshAddressScreen} />
    <Stack.Screen
      name={ReceiveStackRoutes.ReceiveAddressVerification}
      component={ReceiveAddressVerificationStackNavigator}
    />
    <Stack.Screen
      name={ReceiveStackRoutes.ReceiveAddressList}
      component={ReceiveAddressListScreen}
    />
    <Stack.Screen
      name={ReceiveStackRoutes.ReceiveAddressDetail}
      component={ReceiveAddressDetailScreen}
    />
  </Stack.Navigator>
);
