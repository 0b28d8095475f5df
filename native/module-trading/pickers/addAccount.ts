import { useNavigation } from '@react-navigation/native';
import { useSelector } from '@velto-common/redux-utils';
import { NORMAL_ACCOUNT_TYPE } from '@velto-common/wallet-config';
import { selectEnabledNetworks } from '@velto-common/wallet-settings';
import { AddCoinAccountStackRoutes, RootStackRoutes } from '@velto-native/navigation';
import type { NetworkSymbol } from '@velto-networks/core';
import { useCallback } from 'react';

/** The way leads through adding an account of a network, and back to where one was. */
export function useAddAccountOf() {
  const navigation = useNavigation();
  const enabled = useSelector(selectEnabledNetworks);
  return useCallback(
    (networkSymbol: NetworkSymbol) =>
      navigation.navigate(
        RootStackRoutes.AddCoinAccountStack,
        enabled.includes(networkSymbol)
          ? {
              screen: AddCoinAccountStackRoutes.SelectAccountType,
              params: { networkSymbol, accountType: NORMAL_ACCOUNT_TYPE, flowType: 'trade' },
            }
          : {
              screen: AddCoinAccountStackRoutes.AddCoinDiscoveryRunning,
              params: { networkSymbol, flowType: 'trade' },
            },
      ),
    [navigation, enabled],
  );
}
