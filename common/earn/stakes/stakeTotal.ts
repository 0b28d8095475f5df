import type { Account } from '@velto-common/wallet-types';
import { getAccountTotalStakingBalance } from '@velto-common/wallet-utils';

/** All that an account has in its stake, in whole coins: what waits and what comes back included. */
export const getAccountStakeTotal = (account: Account): string =>
  // The whole account is delegated, and nothing leaves it.
  account.networkType === 'cardano'
    ? account.formattedBalance
    : (getAccountTotalStakingBalance(account) ?? '0');
