import { useMissingRateTickersQuery } from '@velto-common/fiat-rates';
import { useSelector } from '@velto-common/redux-utils';
import { selectBaseCurrency } from '@velto-common/wallet-settings';
import { selectEarnMissingTickerIds } from './positionSelectors';
import { useEarnVaults } from './useEarnVaults';

/** Fetches the prices that the value of all positions lacks. */
export function useEarnMissingRateTickersQuery() {
  const { yieldOpportunities } = useEarnVaults();
  const baseCurrencyCode = useSelector(selectBaseCurrency);
  const missingRateTickers = useSelector((state) =>
    selectEarnMissingTickerIds(state, yieldOpportunities),
  );
  const { isFetching, refetch } = useMissingRateTickersQuery({
    missingRateTickers,
    baseCurrencyCode,
  });
  return { isFiatRatesLoading: isFetching, onRetry: () => void refetch() };
}
