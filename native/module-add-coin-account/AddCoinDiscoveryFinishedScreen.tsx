import { type RouteProp, useRoute } from '@react-navigation/native';
import { selectVisibleDeviceAccountsByNetworkSymbol } from '@velto-common/accounts';
import { useSelector } from '@velto-common/redux-utils';
import { AccountsList } from '@velto-native/accounts';
import { Translation } from '@velto-native/intl';
import {
  type AddCoinAccountStackParamList,
  type AddCoinAccountStackRoutes,
  Screen,
  ScreenHeader,
} from '@velto-native/navigation';
import { useMemo } from 'react';
import { useAddCoinAccountFlow } from './flow/useAddCoinAccountFlow';

/** The wallet had used the coin before, with several accounts: one of them is to be chosen. */
export function AddCoinDiscoveryFinishedScreen() {
  const { params } =
    useRoute<
      RouteProp<AddCoinAccountStackParamList, AddCoinAccountStackRoutes.AddCoinDiscoveryFinished>
    >();
  const { networkSymbol, flowType, earnFlowParams } = params;
  const accounts = useSelector((state) =>
    selectVisibleDeviceAccountsByNetworkSymbol(state, networkSymbol),
  );
  const found = useMemo(() => accounts.filter(({ failed }) => !failed), [accounts]);
  const { navigateToSuccessorScreen } = useAddCoinAccountFlow();
  return (
    <Screen
      isScrollable={false}
      noHorizontalPadding
      noBottomPadding
      header={
        <ScreenHeader
          closeActionType="close"
          title={<Translation id="moduleAddAccounts.found.title" />}
        />
      }
    >
      <AccountsList
        accounts={found}
        isWithTokens={false}
        onSelect={({ account }) =>
          navigateToSuccessorScreen({
            flowType,
            accountKey: account.key,
            symbol: networkSymbol,
            accountType: account.accountType,
            accountIndex: account.index,
            earnFlowParams,
          })
        }
      />
    </Screen>
  );
}
