import {
  type NavigationProp,
  type RouteProp,
  useNavigation,
  useRoute,
} from '@react-navigation/native';
import { selectVisibleDeviceAccountsByNetworkSymbol } from '@velto-common/accounts';
import { useDispatch, useSelector } from '@velto-common/redux-utils';
import { chooseReceiveAccountThunk } from '@velto-common/trading';
import { isAccountBasedNetwork } from '@velto-common/wallet-config';
import type { Account } from '@velto-common/wallet-types';
import { isAccountFailed } from '@velto-common/wallet-utils';
import { AccountsList } from '@velto-native/accounts';
import { Box, Button } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import {
  Screen,
  ScreenHeader,
  type TradingStackParamList,
  TradingStackRoutes,
} from '@velto-native/navigation';
import { useEffect, useMemo } from 'react';
import { useBuyAnalyticsStepReport } from '../reporting';
import { useAddAccountOf } from './addAccount';

export function TradingReceiveAccountsPickerScreen() {
  const { params } =
    useRoute<RouteProp<TradingStackParamList, TradingStackRoutes.ReceiveAccounts>>();
  const { symbol, tradingType } = params;
  const navigation = useNavigation<NavigationProp<TradingStackParamList>>();
  const dispatch = useDispatch();
  const addAccount = useAddAccountOf();
  const accounts = useSelector((state) =>
    selectVisibleDeviceAccountsByNetworkSymbol(state, symbol),
  );
  const offered = useMemo(() => accounts.filter((one) => !isAccountFailed(one)), [accounts]);
  const report = useBuyAnalyticsStepReport('account-selection');
  // biome-ignore lint/correctness/useExhaustiveDependencies: a visit, whatever changes meanwhile
  useEffect(() => {
    if (tradingType === 'buy') report('visit');
  }, []);
  const choose = ({ key: accountKey }: Account) => {
    if (tradingType === 'buy') report('continue');
    const type = tradingType === 'exchange' ? 'exchange' : 'buy';
    if (!isAccountBasedNetwork(symbol)) {
      navigation.navigate(TradingStackRoutes.TradingReceiveAddressPicker, {
        accountKey,
        tradingType,
      });
      return;
    }
    dispatch(chooseReceiveAccountThunk({ accountKey, type }));
    navigation.goBack();
  };
  return (
    <Screen
      isScrollable={false}
      noHorizontalPadding
      noBottomPadding
      header={
        <ScreenHeader
          closeActionType="back"
          title={<Translation id="moduleTrading.pickers.account" />}
        />
      }
      footer={
        <Box paddingTop="sp8">
          <Button
            isFullWidth
            priority="secondary"
            iconLeft="plus"
            onPress={() => addAccount(symbol)}
            testID="@trading/add-account"
          >
            <Translation id="moduleTrading.pickers.anotherAccount" />
          </Button>
        </Box>
      }
    >
      <AccountsList
        accounts={offered}
        isWithTokens={false}
        onSelect={({ account }) => choose(account)}
      />
    </Screen>
  );
}
