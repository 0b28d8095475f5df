// These selectors tell what an account has staked, whatever its network. Amounts are in whole coins.
import { selectAccountByKey } from '@velto-common/accounts';
import type { StakeDataEntry } from '@velto-common/earn-staking-api';
import type { RootState } from '@velto-common/redux-utils';
import {
  calculateRewards,
  getCardanoAccountPoolId,
  getEthereumCryptoBalanceWithStaking,
  getSolanaCryptoBalanceWithStaking,
  getStakingDataForNetwork,
  getTronCryptoBalanceWithStaking,
  getTxStakeType,
  isAccountStakingActive,
  type NetworkStakingData,
  selectBestCardanoPool,
} from '@velto-common/staking';
import { selectAccountTransactions } from '@velto-common/transactions';
import type { Account, AccountKey } from '@velto-common/wallet-types';
import {
  getAccountTotalStakingBalance,
  isPending,
  isPositiveBalance,
  isStakingSymbol,
} from '@velto-common/wallet-utils';
import type { NetworkSymbol } from '@velto-networks/core';
import { SOLANA_EPOCH_DAYS } from '@velto-networks/solana';
import { selectStakeData } from '../stakingRates/stakeSlice';

type Key = AccountKey | null | undefined;
type OfAccount<T> = (state: RootState, accountKey: Key) => T;

const selectStakingAccount: OfAccount<Account | undefined> = (state, key) => {
  const account = selectAccountByKey(state, key);
  return account && isStakingSymbol(account.symbol) ? account : undefined;
};

const DAYS_PER_YEAR = 365;

const getApy = (entry: StakeDataEntry | undefined): number | null =>
  entry && 'stats' in entry ? entry.stats.apy : null;

function getCardanoApy(entry: StakeDataEntry | undefined, account: Account | undefined) {
  const pools = entry && 'pools' in entry ? entry.pools : [];
  const poolId = account && getCardanoAccountPoolId(account);
  const id = poolId ?? selectBestCardanoPool(pools).bech32;
  return pools.find((pool) => pool.id === id)?.apy ?? null;
}

/** Tells what the pool pays in which the account would stake, in percent. */
export function selectPoolStatsApy(
  state: RootState,
  { account, networkSymbol }: { account?: Account; networkSymbol?: NetworkSymbol },
): number | null {
  const symbol = account?.symbol ?? networkSymbol;
  const data = selectStakeData(state);
  if (!symbol || !data) return null;
  if (symbol === 'eth' || symbol === 'sol') return getApy(data[symbol]);
  return symbol === 'ada' ? getCardanoApy(data.ada, account) : null;
}

export const selectApy = (
  state: RootState,
  { networkSymbol, accountKey }: { networkSymbol?: NetworkSymbol; accountKey?: Key },
): number | null =>
  selectPoolStatsApy(state, { account: selectAccountByKey(state, accountKey), networkSymbol });

const selectData: OfAccount<NetworkStakingData | undefined> = (state, key) =>
  getStakingDataForNetwork(selectStakingAccount(state, key));

const createAmountSelector =
  (read: (data: NetworkStakingData, account: Account, state: RootState) => string) =>
  (state: RootState, accountKey: Key): string => {
    const account = selectStakingAccount(state, accountKey);
    const data = getStakingDataForNetwork(account);
    return (account && data && read(data, account, state)) || '0';
  };

/** Stakes wait on Ethereum and Solana alone: elsewhere a delegation counts as staked from the start. */
const hasPendingStakes = ({ networkType }: Account) =>
  networkType === 'ethereum' || networkType === 'solana';

export const selectAccountHasStaking: OfAccount<boolean> = (state, key) => {
  const account = selectStakingAccount(state, key);
  if (account?.networkType === 'cardano') return account.misc.staking.isActive;
  return !!account && isPositiveBalance(getAccountTotalStakingBalance(account));
};

export const selectAccountIsStakingActive: OfAccount<boolean> = (state, key) =>
  isAccountStakingActive(
    selectStakingAccount(state, key),
    key ? selectAccountTransactions(state, key) : [],
  );

export const selectStakedBalanceByAccountKey = createAmountSelector(
  ({ depositedBalance, autocompoundBalance }, { networkType }) =>
    networkType === 'ethereum' ? depositedBalance : autocompoundBalance,
);
export const selectUnstakableBalanceByAccountKey = createAmountSelector(
  ({ autocompoundBalance }) => autocompoundBalance,
);

/** Tells what the next epoch should bring, as Solana adds rewards to the stake itself. */
export const selectExpectedRewardsForEpoch = createAmountSelector(
  ({ depositedBalance }, account, state) => {
    const apy = selectPoolStatsApy(state, { account }) ?? 0;
    return calculateRewards(depositedBalance, (apy * SOLANA_EPOCH_DAYS) / DAYS_PER_YEAR);
  },
);
const selectOwnRewards = createAmountSelector(({ restakedReward }) => restakedReward);
export const selectRewardsBalanceByAccountKey: OfAccount<string> = (state, key) =>
  selectStakingAccount(state, key)?.networkType === 'solana'
    ? selectExpectedRewardsForEpoch(state, key)
    : selectOwnRewards(state, key);

export const selectTotalStakePendingByAccountKey = createAmountSelector(
  ({ totalPendingStakeBalance }, account) =>
    hasPendingStakes(account) ? totalPendingStakeBalance : '',
);
export const selectIsStakePendingByAccountKey: OfAccount<boolean> = (state, key) =>
  isPositiveBalance(selectTotalStakePendingByAccountKey(state, key));

/** Tells whether a stake is still on its way to the network. */
export const selectIsStakeConfirmingByAccountKey: OfAccount<boolean> = (state, key) => {
  const account = selectStakingAccount(state, key);
  if (!account || !hasPendingStakes(account)) return false;
  return selectAccountTransactions(state, account.key).some(
    (transaction) => isPending(transaction) && getTxStakeType(transaction) === 'stake',
  );
};

export const selectCanClaimByAccountKey: OfAccount<boolean> = (state, key) => {
  const account = selectStakingAccount(state, key);
  return !!account && hasPendingStakes(account) && !!selectData(state, key)?.canClaim;
};

// The pool on Ethereum pays a request out in one piece. Until all of it is there nothing can be claimed, and
// from then on nothing is on its way any more: each coin is told of once.
export const selectClaimableAmountByAccountKey = createAmountSelector(
  ({ claimableAmount, canClaim }) => (canClaim ? claimableAmount : ''),
);
export const selectUnstakingBalanceByAccountKey = createAmountSelector(
  ({ withdrawTotalAmount, canClaim }, { networkType }) =>
    networkType === 'ethereum' && canClaim ? '' : withdrawTotalAmount,
);

export function getAccountCryptoBalanceWithStaking(account: Account | undefined): string {
  if (!account) return '0';
  if (!isStakingSymbol(account.symbol)) return account.formattedBalance;
  switch (account.networkType) {
    case 'ethereum':
      return getEthereumCryptoBalanceWithStaking(account);
    case 'solana':
      return getSolanaCryptoBalanceWithStaking(account);
    case 'tron':
      return getTronCryptoBalanceWithStaking(account);
    default:
      return account.formattedBalance;
  }
}
