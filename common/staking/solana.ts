// What an account has staked on Solana, by the state of its stake accounts. Amounts are in whole SOL.
import { BigNumber } from '@korvel/utils';
import type { Account } from '@velto-common/wallet-types';
import { formatNetworkAmount, getSolAccountTotalStakingBalance } from '@velto-common/wallet-utils';
import type { NetworkSymbol } from '@velto-networks/core';

export const isSupportedSolStakingNetworkSymbol = (symbol: NetworkSymbol): boolean =>
  symbol === 'sol' || symbol === 'dsol';

export function getSolStakingAccountsInfo(account: Account) {
  const stakes = account.networkType === 'solana' ? (account.misc.solStakingAccounts ?? []) : [];
  const sum = (...states: string[]): string =>
    formatNetworkAmount(
      stakes
        .filter(({ status }) => states.includes(status))
        .reduce((total, { stake }) => total.plus(stake), new BigNumber(0)),
      account.symbol,
    );
  const solClaimableBalance = sum('deactivated');
  return {
    canClaimSol: new BigNumber(solClaimableBalance).gt(0),
    solClaimableBalance,
    solStakedBalance: sum('active'),
    solPendingStakeBalance: sum('activating'),
    // Stake that was taken back before it worked is free with the next epoch, like all other.
    solPendingUnstakeBalance: sum('deactivating', 'inactive'),
  };
}

export const getSolanaCryptoBalanceWithStaking = (account: Account): string =>
  new BigNumber(account.formattedBalance)
    .plus(getSolAccountTotalStakingBalance(account) ?? 0)
    .toFixed();
