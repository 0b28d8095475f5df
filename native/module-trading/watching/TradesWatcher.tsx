import { atom, getDefaultStore, useAtomValue } from 'jotai';
import { useEffect } from 'react';
import { AppState } from 'react-native';
import { useTransactionStateChangeAnalyticsReporting } from './useTransactionStateChangeAnalyticsReporting';
import { useWatchAllTrades } from './useWatchAllTrades';

function Watch() {
  const { allTrades } = useWatchAllTrades();
  useTransactionStateChangeAnalyticsReporting(allTrades);
  return null;
}

const visitsAtom = atom(0);

/** A list that still says "not paid" makes people pay again, so all trades are asked about at once. */
export const refreshTrades = (): void => getDefaultStore().set(visitsAtom, (visits) => visits + 1);

/**
 * The watcher stands beside the tabs. Its questions end after more than an hour, and the app may stay open for days:
 * they begin anew whenever the user comes back, or looks at the trades.
 */
export function TradesWatcher() {
  const visits = useAtomValue(visitsAtom, { store: getDefaultStore() });
  useEffect(() => {
    let wasAway = false;
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active' && wasAway) refreshTrades();
      wasAway = state !== 'active';
    });
    return () => subscription.remove();
  }, []);
  return <Watch key={visits} />;
}
