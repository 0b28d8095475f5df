/*
 * Keeps the state of the price chart and loads its data. The chosen range is stored and shared by
 * all assets, while the point under the finger lives in memory. A range is translated into a
 * number of days for CoinGecko, and the pairs that come back become points, cached by coin, token,
 * currency and range.
 */
import { useQuery } from '@tanstack/react-query';
import { fetchCoinGeckoMarketChart } from '@velto-common/fiat-services';
import { commonQueryKeys } from '@velto-common/wallet-constants';
import type { Ticker } from '@velto-common/wallet-types';
import { atomWithUnecryptedStorage } from '@velto-native/storage';
import { atom } from 'jotai';

/**
 * The values are what gets stored as the chosen range, so a changed value would no longer match a
 * choice saved earlier.
 */
export enum AssetPriceChartRange {
  Day = '1d',
  Week = '1w',
  Month = '1m',
  HalfYear = '6m',
  Year = '1y',
  All = 'all',
}

/** The labels stand as they are in every language. */
export const assetPriceChartRangeOptionsByRange = {
  [AssetPriceChartRange.Day]: { range: AssetPriceChartRange.Day, label: '1D', coinGeckoDays: 1 },
  [AssetPriceChartRange.Week]: { range: AssetPriceChartRange.Week, label: '1W', coinGeckoDays: 7 },
  [AssetPriceChartRange.Month]: {
    range: AssetPriceChartRange.Month,
    label: '1M',
    coinGeckoDays: 30,
  },
  [AssetPriceChartRange.HalfYear]: {
    range: AssetPriceChartRange.HalfYear,
    label: '6M',
    coinGeckoDays: 180,
  },
  [AssetPriceChartRange.Year]: {
    range: AssetPriceChartRange.Year,
    label: '1Y',
    coinGeckoDays: 365,
  },
  [AssetPriceChartRange.All]: {
    range: AssetPriceChartRange.All,
    label: 'All',
    coinGeckoDays: 'max',
  },
} as const;
/**
 * Object.values follows the order of writing here, since no key is a whole number: the day comes
 * first and the full history last.
 */
export const assetPriceChartRangeOptions = Object.values(assetPriceChartRangeOptionsByRange);

export const INITIAL_ASSET_PRICE_CHART_RANGE = AssetPriceChartRange.Week;

/** One for all assets. */
export const assetPriceChartRangeAtom = atomWithUnecryptedStorage<AssetPriceChartRange>(
  'assetPriceChartRange',
  INITIAL_ASSET_PRICE_CHART_RANGE,
);

export type AssetPricePoint = {
  /** Milliseconds. */
  timestamp: number;
  price: number;
};

/** Under the finger on the chart. */
export const selectedPricePointAtom = atom<AssetPricePoint | null>(null);

type HistoryRequest = { ticker: Ticker; fiatCurrency: string; range: AssetPriceChartRange };

/** Nothing where the market data has none. */
export async function fetchAssetPriceHistory(
  { ticker, fiatCurrency, range }: HistoryRequest,
  signal?: AbortSignal,
): Promise<AssetPricePoint[] | null> {
  // The full history has no number of days and goes out as the word max.
  const days = assetPriceChartRangeOptionsByRange[range].coinGeckoDays;
  const prices = await fetchCoinGeckoMarketChart({ ticker, fiatCurrency, days, signal });
  // An empty history stays an empty array; only a missing one becomes null, because a query may
  // not resolve to undefined.
  return prices?.map(([timestamp, price]) => ({ timestamp, price })) ?? null;
}

/**
 * Five minutes: going back to a range within that time draws it from the cache without a new
 * request.
 */
const FRESH_MS = 300_000;

/**
 * The key is built from single fields, so a request object made anew on each render finds the same
 * entry. The signal lets the query cancel a request that nobody waits for any more.
 */
export const useAssetPriceHistoryQuery = (request: HistoryRequest) => {
  const { ticker, fiatCurrency, range } = request;
  return useQuery({
    queryKey: commonQueryKeys.assetPriceHistory(
      ticker.symbol,
      ticker.tokenAddress,
      fiatCurrency,
      range,
    ),
    queryFn: ({ signal }) => fetchAssetPriceHistory(request, signal),
    staleTime: FRESH_MS,
    meta: { silent: true },
  });
};
