import { getKorvelConnect } from '@korvel/connect';
import { createFetchErc4626UnderlyingAsset } from './erc4626';
import { createFiatServices } from './fiatServices';
export const {
  fetchCurrentFiatRates,
  fetchLastWeekFiatRates,
  fetchTransactionsRates,
  getFiatRatesForTimestamps,
} = createFiatServices({ getKorvelConnect });
export const fetchErc4626UnderlyingAsset = createFetchErc4626UnderlyingAsset({ getKorvelConnect });
export { fetchCoinGeckoMarketChart } from './marketData';
export type { HistoricRate } from './transactionRates';
