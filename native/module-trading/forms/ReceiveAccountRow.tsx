import { useIsFocused, useNavigation } from '@react-navigation/native';
import { selectVisibleDeviceAccountsByNetworkSymbol } from '@velto-common/accounts';
import { selectHasRunningDiscovery } from '@velto-common/discovery';
import { useDispatch, useSelector } from '@velto-common/redux-utils';
import {
  type CryptoId,
  chooseReceiveAccountThunk,
  cryptoIdToNetwork,
  type TradingReceiveAccount,
} from '@velto-common/trading';
import { getNetworkDisplaySymbolName } from '@velto-common/wallet-config';
import { selectEnabledNetworks } from '@velto-common/wallet-settings';
import { isAccountFailed } from '@velto-common/wallet-utils';
import { AccountLabel } from '@velto-native/accounts';
import { LinkRow, ListRow, Text } from '@velto-native/atoms';
import { Icon, NetworkIcon } from '@velto-native/icons';
import { Translation } from '@velto-native/intl';
import { AppTabsRoutes, RootStackRoutes, TradingStackRoutes } from '@velto-native/navigation';
import { useEffect } from 'react';
import { useAddAccountOf } from '../pickers/addAccount';

type ReceiveAccountRowProps = {
  type: 'buy' | 'exchange';
  cryptoId: CryptoId | undefined;
  /** The account may have been chosen for another coin. */
  selected: TradingReceiveAccount | undefined;
};

/** The first account of the coin's network gets the coins until the user says otherwise. */
export function ReceiveAccountRow({ type, cryptoId, selected }: ReceiveAccountRowProps) {
  const navigation = useNavigation();
  const dispatch = useDispatch();
  const addAccount = useAddAccountOf();
  const symbol = cryptoIdToNetwork(cryptoId)?.symbol;
  const firstKey = useSelector((state) =>
    symbol
      ? selectVisibleDeviceAccountsByNetworkSymbol(state, symbol).find(
          (account) => !isAccountFailed(account),
        )?.key
      : undefined,
  );
  /** The search may still find the account: adding one now would only get in the way. */
  const isSearched = useSelector(
    (state) =>
      !!symbol && selectHasRunningDiscovery(state) && selectEnabledNetworks(state).includes(symbol),
  );
  const isUnread = useSelector(
    (state) =>
      !!symbol && selectVisibleDeviceAccountsByNetworkSymbol(state, symbol).some(isAccountFailed),
  );
  const isFitting = !!symbol && selected?.account.symbol === symbol;
  // Below a preview the form chooses nothing: with another wallet the coins would go to another place unseen.
  const isInFront = useIsFocused();
  useEffect(() => {
    if (isInFront && !isFitting && firstKey)
      dispatch(chooseReceiveAccountThunk({ accountKey: firstKey, type }));
  }, [isInFront, isFitting, firstKey, type, dispatch]);

  if (!symbol) return null;
  if (!firstKey && isSearched)
    return (
      <ListRow
        paddingHorizontal="sp16"
        paddingVertical="sp12"
        icon={<NetworkIcon symbol={symbol} size={24} />}
        testID="@trading/searching-accounts"
      >
        <Text variant="body-sm" color="contentSecondary">
          <Translation id="moduleTrading.form.searchingAccounts" />
        </Text>
      </ListRow>
    );
  // Home has the way to read it again; another account would fare no better.
  if (!firstKey && isUnread)
    return (
      <LinkRow
        icon={<NetworkIcon symbol={symbol} size={24} />}
        title={
          <Translation
            id="moduleTrading.form.unreadAccount"
            values={{ coin: getNetworkDisplaySymbolName(symbol) }}
          />
        }
        note={<Translation id="moduleTrading.form.unreadAccountNote" />}
        onPress={() =>
          navigation.navigate(RootStackRoutes.AppTabs, { screen: AppTabsRoutes.HomeStack })
        }
        testID="@trading/unread-account"
      />
    );
  if (!firstKey)
    return (
      <LinkRow
        icon={<Icon name="plus" color="contentBrand" />}
        title={
          <Translation
            id="moduleTrading.form.addAccount"
            values={{ coin: getNetworkDisplaySymbolName(symbol) }}
          />
        }
        note={<Translation id="moduleTrading.form.account" />}
        onPress={() => addAccount(symbol)}
        testID="@trading/add-account"
      />
    );
  return (
    <LinkRow
      icon={<NetworkIcon symbol={symbol} size={24} />}
      title={
        isFitting && selected ? (
          <AccountLabel account={selected.account} variant="body-md-strong" showAccountTypeBadge />
        ) : (
          <Translation id="moduleTrading.form.chooseAccount" />
        )
      }
      note={<Translation id="moduleTrading.form.account" />}
      onPress={() =>
        navigation.navigate(RootStackRoutes.TradingStack, {
          screen: TradingStackRoutes.ReceiveAccounts,
          params: { symbol, tradingType: type },
        })
      }
      testID="@trading/receive-account"
    />
  );
}
