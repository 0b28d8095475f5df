import {
  PORTFOLIO_TRACKER_DEVICE_ID,
  selectDeviceStaticSessionId,
  selectDevices,
  selectSelectedDevice,
} from '@velto-common/device';
import {
  createWeakMapSelector,
  type RootState,
  returnStableArrayIfEmpty,
} from '@velto-common/redux-utils';
import { isTestnet } from '@velto-common/wallet-config';
import type { Account, AccountKey, StaticSessionId } from '@velto-common/wallet-types';
import { getSolAccountTotalStakingBalance, isPositiveBalance } from '@velto-common/wallet-utils';
import type { AccountType, NetworkSymbol } from '@velto-networks/core';
import { getFormattedAccountType } from './accountTypeLabels';

const createSelector = createWeakMapSelector.withTypes<RootState>();

const hasSameItems = (a: readonly unknown[], b: readonly unknown[]) =>
  a.length === b.length && a.every((item, place) => item === b[place]);
/** An update of another account must not look like a new list to screens that don't show it. */
export const keepingSameList = { memoizeOptions: { resultEqualityCheck: hasSameItems } };

export const selectAccounts = ({ wallet }: RootState): Account[] => wallet.accounts;

const selectAccountsByKey = createSelector(
  [selectAccounts],
  (accounts) => new Map(accounts.map((account) => [account.key, account])),
);

export const selectAccountByKey = (
  state: RootState,
  accountKey: AccountKey | null | undefined,
): Account | undefined => (accountKey ? selectAccountsByKey(state).get(accountKey) : undefined);

export const selectAccountsByDeviceState = createSelector(
  [selectAccounts, (_state, deviceState: StaticSessionId | undefined) => deviceState],
  (accounts, deviceState) =>
    returnStableArrayIfEmpty(accounts.filter((account) => account.deviceState === deviceState)),
  keepingSameList,
);

// The selected wallet

export const selectDeviceAccounts = (state: RootState): Account[] =>
  selectAccountsByDeviceState(state, selectDeviceStaticSessionId(state));

export const selectVisibleDeviceAccounts = createSelector([selectDeviceAccounts], (accounts) =>
  returnStableArrayIfEmpty(accounts.filter(({ visible }) => visible)),
);

const selectSymbol = (_state: RootState, symbol: NetworkSymbol | null | undefined) => symbol;
const filterBySymbol = (accounts: Account[], symbol: NetworkSymbol | null | undefined) =>
  returnStableArrayIfEmpty(accounts.filter((account) => account.symbol === symbol));

export const selectDeviceAccountsByNetworkSymbol = createSelector(
  [selectDeviceAccounts, selectSymbol],
  filterBySymbol,
  keepingSameList,
);
export const selectVisibleDeviceAccountsByNetworkSymbol = createSelector(
  [selectVisibleDeviceAccounts, selectSymbol],
  filterBySymbol,
  keepingSameList,
);
export const selectVisibleDeviceAccountsCountByNetworkSymbol = (
  state: RootState,
  symbol: NetworkSymbol,
): number => selectVisibleDeviceAccountsByNetworkSymbol(state, symbol).length;

export const selectDeviceAccountKeyForNetworkSymbolAndAccountTypeWithIndex = (
  state: RootState,
  symbol: NetworkSymbol,
  accountType: AccountType,
  index: number,
): AccountKey | undefined =>
  selectDeviceAccountsByNetworkSymbol(state, symbol).find(
    (account) => account.accountType === accountType && account.index === index,
  )?.key;

export const selectAllAccountsToList = selectVisibleDeviceAccounts;
/** What others may learn of: a wallet that isn't open stays unknown to them. */
export const selectAllSuccessfulAccountsToList = createSelector(
  [selectVisibleDeviceAccounts],
  (accounts) => returnStableArrayIfEmpty(accounts.filter(({ failed }) => !failed)),
);

export const selectIsDiscoveredDeviceAccountless = (state: RootState): boolean =>
  selectSelectedDevice(state)?.discovered === true &&
  selectVisibleDeviceAccounts(state).length === 0;

export const selectHasOnlyEmptyPortfolioTracker = (state: RootState): boolean =>
  selectDevices(state).every(({ id }) => id === PORTFOLIO_TRACKER_DEVICE_ID) &&
  selectAccounts(state).length === 0;

// One account

type OfAccount<T> = (state: RootState, accountKey: AccountKey | null | undefined) => T;

export const selectAccountNetworkSymbol: OfAccount<NetworkSymbol | undefined> = (state, key) =>
  selectAccountByKey(state, key)?.symbol;
export const selectAccountNetworkType: OfAccount<Account['networkType'] | undefined> = (
  state,
  key,
) => selectAccountByKey(state, key)?.networkType;

export const selectFormattedAccountType: OfAccount<string | undefined> = (state, key) => {
  const account = selectAccountByKey(state, key);
  return account && getFormattedAccountType(account.networkType, account.accountType);
};

export const selectIsTestnetAccount: OfAccount<boolean> = (state, key) => {
  const symbol = selectAccountNetworkSymbol(state, key);
  return !!symbol && isTestnet(symbol);
};

export const selectIsAccountUtxoBased: OfAccount<boolean> = (state, key) => {
  const networkType = selectAccountNetworkType(state, key);
  return networkType === 'bitcoin' || networkType === 'cardano';
};

export const selectSolAccountHasStaked: OfAccount<boolean> = (state, key) => {
  const account = selectAccountByKey(state, key);
  return !!account && isPositiveBalance(getSolAccountTotalStakingBalance(account) ?? '0');
};

export const selectAdaAccountHasStaked: OfAccount<boolean> = (state, key) => {
  const account = selectAccountByKey(state, key);
  return account?.networkType === 'cardano' && account.misc.staking.isActive;
};
