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
import type { NetworkSymbol } from '@velto-networks/core';
import { useEffect } from 'react';
import { useAddAccountOf } from '../pickers/addAccount';

type ReceiveAccountRowProps = {
  type: 'buy' | 'exchange';
  cryptoId: CryptoId | undefined;
  /** The account may have been chosen for another coin. */
  selected: TradingReceiveAccount | undefined;
};

type OfNetwork = { symbol: NetworkSymbol };

const SearchingRow = ({ symbol }: OfNetwork) => (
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

/** Home has the way to read the account again; another one would fare no better. */
function UnreadRow({ symbol }: OfNetwork) {
  const navigation = useNavigation();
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
}

function AddAccountRow({ symbol }: OfNetwork) {
  const addAccount = useAddAccountOf();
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
}

/** The network may have no account to choose yet, for one reason or another. */
function NoAccountRow({ symbol }: OfNetwork) {
  // The search may still find the account: adding one now would only get in the way.
  const isSearched = useSelector(
    (state) => selectHasRunningDiscovery(state) && selectEnabledNetworks(state).includes(symbol),
  );
  const isUnread = useSelector((state) =>
    selectVisibleDeviceAccountsByNetworkSymbol(state, symbol).some(isAccountFailed),
  );
  if (isSearched) return <SearchingRow symbol={symbol} />;
  return isUnread ? <UnreadRow symbol={symbol} /> : <AddAccountRow symbol={symbol} />;
}

/** The first account of the coin's network gets the coins until the user says otherwise. */
export function ReceiveAccountRow({ type, cryptoId, selected }: ReceiveAccountRowProps) {
  const navigation = useNavigation();
  const dispatch = useDispatch();
  const symbol = cryptoIdToNetwork(cryptoId)?.symbol;
  const firstKey = useSelector((state) =>
    symbol
      ? selectVisibleDeviceAccountsByNetworkSymbol(state, symbol).find(
          (account) => !isAccountFailed(account),
        )?.key
      : undefined,
  );
  const isFitting = !!symbol && selected?.account.symbol === symbol;
  // Below a preview the form chooses nothing: with another wallet the coins would go to another place unseen.
  const isInFront = useIsFocused();
  useEffect(() => {
    if (isInFront && !isFitting && firstKey)
      dispatch(chooseReceiveAccountThunk({ accountKey: firstKey, type }));
  }, [isInFront, isFitting, firstKey, type, dispatch]);

  if (!symbol) return null;
  if (!firstKey) return <NoAccountRow symbol={symbol} />;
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
