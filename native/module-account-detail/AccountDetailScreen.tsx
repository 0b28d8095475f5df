import {
  type NavigationProp,
  type RouteProp,
  useFocusEffect,
  useNavigation,
  useRoute,
} from '@react-navigation/native';
import { fetchAndUpdateAccountThunk } from '@velto-common/account-sync';
import { selectAccountByKey } from '@velto-common/accounts';
import { useDispatch, useSelector, useServices } from '@velto-common/redux-utils';
import type { Account } from '@velto-common/wallet-types';
import { isAccountFailed } from '@velto-common/wallet-utils';
import { FailedAccountBanner, MissingAccount, useResolvedAccountKey } from '@velto-native/accounts';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { useScrollDivider } from '@velto-native/atoms';
import {
  type AccountDetailStackParamList,
  type AccountDetailStackRoutes,
  Screen,
  ScreenHeader,
} from '@velto-native/navigation';
import { TransactionList } from '@velto-native/transactions';
import { useCallback, useEffect, useMemo } from 'react';
import { AssetDetailScreenHeader } from './header/AssetDetailScreenHeader';
import { AccountDetailEmptyState } from './listHeader/AccountDetailEmptyState';
import { TransactionListHeader } from './listHeader/TransactionListHeader';

const AccountDetailLoadingScreen = () => (
  <Screen isScrollable={false} header={<ScreenHeader />}>
    <MissingAccount testID="@account-detail/loading" />
  </Screen>
);

/** Nothing is known of it, not even the key by which a server could be asked. */
const FailedAccountScreen = ({ account }: { account: Account }) => (
  <Screen header={<AssetDetailScreenHeader account={account} />}>
    <FailedAccountBanner />
  </Screen>
);

type AccountDetailContentScreenProps = { account: Account; tokenContract?: string };

function AccountDetailContentScreen({ account, tokenContract }: AccountDetailContentScreenProps) {
  const { key } = account;
  const accountKeys = useMemo(() => [key], [key]);
  const dispatch = useDispatch();
  // Some servers tell of no payment by themselves.
  useFocusEffect(
    useCallback(() => {
      dispatch(fetchAndUpdateAccountThunk({ accountKey: key }));
    }, [dispatch, key]),
  );
  const { analytics } = useServices(injectNativeAnalytics);
  const tokenSymbol = account.tokens?.find(({ contract }) => contract === tokenContract)?.symbol;
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each asset that is opened
  useEffect(() => {
    analytics.report({
      type: events.assetDetailEvent.name,
      payload: { assetSymbol: account.symbol, tokenSymbol, tokenAddress: tokenContract },
    });
  }, [key, tokenContract]);
  const { scrollDivider, handleScroll } = useScrollDivider();
  const asset = { accountKey: key, tokenContract };
  return (
    <Screen
      isScrollable={false}
      noHorizontalPadding
      noBottomPadding
      hasBottomInset={false}
      header={<AssetDetailScreenHeader account={account} tokenContract={tokenContract} />}
    >
      {scrollDivider}
      <TransactionList
        accountKeys={accountKeys}
        tokenContract={tokenContract}
        onScroll={handleScroll}
        ListHeaderComponent={<TransactionListHeader {...asset} />}
        renderEmptyComponent={({ isRecentWindowEmpty }) => (
          <AccountDetailEmptyState {...asset} isRecentWindowEmpty={isRecentWindowEmpty} />
        )}
      />
    </Screen>
  );
}

type Params = AccountDetailStackParamList;
type Route = AccountDetailStackRoutes.AccountDetail;

export function AccountDetailScreen() {
  const { params } = useRoute<RouteProp<Params, Route>>();
  const { setParams } = useNavigation<NavigationProp<Params, Route>>();
  const { accountKey, networkSymbol, accountType, accountIndex, tokenContract } = params;
  const key = useResolvedAccountKey({
    accountKey,
    networkSymbol,
    accountType,
    accountIndex,
    setParams,
  });
  const account = useSelector((state) => selectAccountByKey(state, key));
  if (!account) return <AccountDetailLoadingScreen />;
  return isAccountFailed(account) ? (
    <FailedAccountScreen account={account} />
  ) : (
    <AccountDetailContentScreen account={account} tokenContract={tokenContract} />
  );
}
