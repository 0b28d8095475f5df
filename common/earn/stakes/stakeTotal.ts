import type { Account } from '@velto-common/wallet-types';
import { getAccountTotalStakingBalance } from '@velto-common/wallet-utils';

/** Tells all that an account has in its stake, in whole coins: what waits and what comes back is included. */
export const getAccountStakeTotal = (account: Account): string =>
  // Cardano delegates the whole account, and nothing leaves it.
  account.networkType === 'cardano'
    ? account.formattedBalance
    : (getAccountTotalStakingBalance(account) ?? '0');
