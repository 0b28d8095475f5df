import { BigNumber } from '@korvel/utils';
import { selectAccountByKey } from '@velto-common/accounts';
import { selectRewardsBalanceByAccountKey } from '@velto-common/earn';
import { useSolanaRewardsTotal } from '@velto-common/earn-staking-api';
import { useSelector } from '@velto-common/redux-utils';
import type { AccountKey } from '@velto-common/wallet-types';
import { asAmountSubunit, subunitsToUnits, toPlainText } from '@velto-common/wallet-utils';

/** Tells all that was earned, in whole coins. */
export function useStakingTotalRewards(accountKey: AccountKey): {
  totalRewards: string;
  isTotalRewardsLoading: boolean;
} {
  const account = useSelector((state) => selectAccountByKey(state, accountKey)) ?? undefined;
  const balance = useSelector((state) => selectRewardsBalanceByAccountKey(state, accountKey));
  const { data: lamports = '0', isLoading } = useSolanaRewardsTotal(account);
  if (account?.symbol !== 'sol') return { totalRewards: balance, isTotalRewardsLoading: false };
  const value = asAmountSubunit(new BigNumber(lamports));
  return {
    totalRewards: toPlainText(subunitsToUnits({ value, symbol: account.symbol })),
    isTotalRewardsLoading: isLoading,
  };
}
