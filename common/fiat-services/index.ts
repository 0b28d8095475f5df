import { getKorvelConnect } from '@korvel/connect';
import type { RatesConnect } from './connect';
import { createFetchErc4626UnderlyingAsset } from './erc4626';
import { createFiatServices } from './fiatServices';

const connect = { getKorvelConnect: getKorvelConnect as unknown as () => RatesConnect };

export const {
  fetchCurrentFiatRates,
  fetchLastWeekFiatRates,
  fetchTransactionsRates,
  getFiatRatesForTimestamps,
} = createFiatServices(connect);
export const fetchErc4626UnderlyingAsset = createFetchErc4626UnderlyingAsset(connect);

export type { HistoricTickers } from './fiatServices';
export { fetchCoinGeckoMarketChart, type PricePoint } from './marketData';
