import { fetchAndUpdateAccountThunk } from '@velto-common/account-sync';
import { useDispatch } from '@velto-common/redux-utils';
import { fetchTransactionsPageThunk } from '@velto-common/transactions';
import type { AccountKey } from '@velto-common/wallet-types';
import { useCallback, useEffect, useRef, useState } from 'react';

/** Else the spinner would be gone before anybody has seen that something happened. */
const SPINNER_STAYS_MS = 1500;

type Options = {
  accountKeys: readonly AccountKey[];
  perPage: number;
  onRefresh?: () => unknown;
};

export function useRefreshAccounts({ accountKeys, perPage, onRefresh }: Options) {
  const dispatch = useDispatch();
  const [runningCount, setRunningCount] = useState(0);
  const timers = useRef(new Set<ReturnType<typeof setTimeout>>());
  useEffect(() => {
    const running = timers.current;
    return () => running.forEach(clearTimeout);
  }, []);

  const refreshAccountsAndLatestTransactions = useCallback(async () => {
    setRunningCount((count) => count + 1);
    await Promise.allSettled([
      ...accountKeys.flatMap((accountKey) => [
        dispatch(fetchAndUpdateAccountThunk({ accountKey })),
        dispatch(fetchTransactionsPageThunk({ accountKey, page: 1, perPage, forceRefetch: true })),
      ]),
      onRefresh?.(),
    ]);
    const timer = setTimeout(() => {
      timers.current.delete(timer);
      setRunningCount((count) => count - 1);
    }, SPINNER_STAYS_MS);
    timers.current.add(timer);
  }, [accountKeys, perPage, onRefresh, dispatch]);

  return { isRefreshing: runningCount > 0, refreshAccountsAndLatestTransactions };
}
