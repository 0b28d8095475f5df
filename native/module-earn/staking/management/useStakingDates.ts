import { useStakingEntryPeriodEstimateInDays } from '@velto-common/earn';
import { useSelector } from '@velto-common/redux-utils';
import { getTxStakeType } from '@velto-common/staking';
import type { Account, AccountTransaction } from '@velto-common/wallet-types';
import { selectAccountTransactions } from '@velto-native/hooks';
import { useMemo } from 'react';
import { useUnstakingPeriodInDays } from '../periods';

const DAY_MS = 24 * 3_600_000;

const ofType = (transactions: readonly AccountTransaction[], type: string) =>
  transactions.filter((transaction) => getTxStakeType(transaction) === type);

/** Estimates when a stake begins to earn, and when what was taken back is there, in milliseconds. */
export function useStakingDates(account: Account): { earnsFrom: number; isBackAt: number } {
  const transactions = useSelector((state) => selectAccountTransactions(state, account.key));
  const [stakes, unstakes] = useMemo(
    () => [ofType(transactions, 'stake'), ofType(transactions, 'unstake')],
    [transactions],
  );
  const entryDays = useStakingEntryPeriodEstimateInDays({ account, stakeTxs: stakes });
  const unstakingDays = useUnstakingPeriodInDays(account.symbol, account);
  const now = Date.now();
  const takenBackAt = (unstakes[0]?.blockTime ?? 0) * 1000 || now;
  return {
    earnsFrom: now + entryDays * DAY_MS,
    // The network may be slower than it said.
    isBackAt: Math.max(takenBackAt + unstakingDays * DAY_MS, now + DAY_MS),
  };
}
