import { BigNumber } from '@korvel/utils';
import { getTronUnstakingBalance } from '@velto-common/staking';
import type { Account } from '@velto-common/wallet-types';
import { getAccountTotalStakingBalance } from '@velto-common/wallet-utils';

/** All that an account has in its stake, in whole coins: what waits and what comes back included. */
export function getAccountStakeTotal(account: Account): string {
  // The whole account is delegated, and nothing leaves it.
  if (account.networkType === 'cardano') return account.formattedBalance;
  const staked = new BigNumber(getAccountTotalStakingBalance(account) ?? 0);
  return account.networkType === 'tron'
    ? staked.plus(getTronUnstakingBalance(account)).toFixed()
    : staked.toFixed();
}
