export { FIAT_RATES_MODULE_PREFIX, updateFiatRatesThunk } from './fetchRates';
export {
  fiatRatesReducer,
  keepFetchedRates,
  selectCurrentFiatRateByKey,
  selectCurrentFiatRates,
  selectFiatRatesByFiatRateKey,
  selectHistoricFiatRates,
} from './fiatRatesSlice';
export { fetchAccountTransactionRatesThunk } from './historicRates';
export { periodicFetchFiatRatesThunk, prepareFiatRatesMiddleware } from './ratesRefresh';
export { selectIsTokenFiatRateDisallowed, selectTickerFromAccounts } from './tickers';
export { useMissingRateTickersQuery } from './useMissingRateTickersQuery';
