export {
  FIAT_RATES_MODULE_PREFIX,
  type RateOutcome,
  type RateType,
  updateFiatRatesThunk,
} from './fetchRates';
export {
  type FiatState,
  fiatRatesInitialState,
  fiatRatesReducer,
  keepFetchedRates,
  MAX_AGE,
  selectCurrentFiatRateByKey,
  selectCurrentFiatRates,
  selectFiatRatesByFiatRateKey,
  selectHistoricFiatRates,
  selectTickersToBeUpdated,
} from './fiatRatesSlice';
export { fetchAccountTransactionRatesThunk } from './historicRates';
export {
  periodicFetchFiatRatesThunk,
  prepareFiatRatesMiddleware,
  REFETCH_INTERVAL,
} from './ratesRefresh';
export {
  selectIsTokenFiatRateAllowed,
  selectIsTokenFiatRateDisallowed,
  selectTickerFromAccounts,
} from './tickers';
export { useMissingRateTickersQuery } from './useMissingRateTickersQuery';
