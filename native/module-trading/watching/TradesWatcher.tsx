import { useEffect, useState } from 'react';
import { AppState } from 'react-native';
import { useTransactionStateChangeAnalyticsReporting } from './useTransactionStateChangeAnalyticsReporting';
import { useWatchAllTrades } from './useWatchAllTrades';

function Watch() {
  const { allTrades } = useWatchAllTrades();
  useTransactionStateChangeAnalyticsReporting(allTrades);
  return null;
}

/**
 * Stands beside the tabs. Its questions end after more than an hour, and the app may stay open for days: they
 * begin anew whenever the user comes back.
 */
export function TradesWatcher() {
  const [visit, setVisit] = useState(0);
  useEffect(() => {
    let wasAway = false;
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active' && wasAway) setVisit((count) => count + 1);
      wasAway = state !== 'active';
    });
    return () => subscription.remove();
  }, []);
  return <Watch key={visit} />;
}
