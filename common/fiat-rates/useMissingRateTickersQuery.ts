import { useQuery } from '@tanstack/react-query';
import { useDispatch } from '@velto-common/redux-utils';
import { commonQueryKeys } from '@velto-common/wallet-constants';
import type { Ticker } from '@velto-common/wallet-types';
import { updateFiatRatesThunk } from './fetchRates';

type Missing = { missingRateTickers: readonly Ticker[]; baseCurrencyCode: string };

/** For screens that show assets beyond those of accounts: fetches their rates into the state. */
export function useMissingRateTickersQuery({ missingRateTickers, baseCurrencyCode }: Missing) {
  const dispatch = useDispatch();
  return useQuery({
    queryKey: commonQueryKeys.missingRateTickers(missingRateTickers, baseCurrencyCode),
    enabled: missingRateTickers.length > 0,
    // Waiting for a network that is gone would look like waiting for the answer.
    networkMode: 'always',
    queryFn: () =>
      dispatch(
        updateFiatRatesThunk({
          tickers: missingRateTickers,
          baseCurrencyCode,
          rateType: 'current',
          fetchAttemptTimestamp: Date.now(),
          forceFetchToken: true,
        }),
      ).unwrap(),
  });
}
