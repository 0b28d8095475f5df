// The market-data service knows an asset by its own ids: a coin by one, a token by network and contract.
import type { LinkFiatTicker } from '@korvel/blockchain-link-types';
import { settings } from '@korvel/settings';
import { scheduleAction } from '@korvel/utils';
import { getNetworkOptional } from '@velto-common/wallet-config';
import type { Ticker } from '@velto-common/wallet-types';
import { fetchUrl } from './fetchUrl';

const TIMEOUT_MS = 15_000;
const DAY = 24 * 60 * 60;

type Asset = { coinId: string } | { platform: string; contract: string };
/** Milliseconds and price. */
export type PricePoint = [timestamp: number, price: number];

function getAsset({ symbol, tokenAddress }: Ticker): Asset | undefined {
  const network = getNetworkOptional(symbol);
  if (!network || network.testnet) return undefined;
  if (tokenAddress)
    return network.coingeckoId
      ? { platform: network.coingeckoId, contract: tokenAddress }
      : undefined;
  return network.nativeAssetCryptoId ? { coinId: network.nativeAssetCryptoId } : undefined;
}

function request<T>(path: string, query: Record<string, string>, init: RequestInit = {}) {
  const url = `${settings.marketDataUrl}/${path}?${new URLSearchParams(query)}`;
  return scheduleAction(
    async (signal): Promise<T> => {
      const response = await fetchUrl(url, { ...init, signal });
      if (!response.ok) throw new Error(`Market data failed to fetch: ${response.status}`);
      return response.json();
    },
    { timeout: TIMEOUT_MS, signal: init.signal ?? undefined },
  );
}

const chartPath = (asset: Asset) =>
  'coinId' in asset
    ? `coins/${asset.coinId}/market_chart`
    : `coins/${asset.platform}/contract/${encodeURIComponent(asset.contract)}/market_chart`;

export async function fetchMarketRates(
  ticker: Ticker,
  currencies: readonly string[],
  skipCache = false,
): Promise<LinkFiatTicker | undefined> {
  const asset = getAsset(ticker);
  if (!asset) return undefined;
  const [path, query] =
    'coinId' in asset
      ? ['simple/price', { ids: asset.coinId }]
      : [`simple/token_price/${asset.platform}`, { contract_addresses: asset.contract }];
  const answer = await request<Record<string, Record<string, number>>>(
    path,
    { ...query, vs_currencies: currencies.join(), include_last_updated_at: 'true' } as Record<
      string,
      string
    >,
    skipCache ? { cache: 'no-store' } : {},
  );
  // One asset was asked for, so there is one answer, or none for an asset that the service lacks.
  const [found] = Object.values(answer);
  if (!found) return undefined;
  const { last_updated_at: ts = Math.floor(Date.now() / 1000), ...rates } = found;
  return { ts, rates };
}

/** The price nearest to each time, when there is one within a day of it. */
export async function fetchMarketRatesAt(
  ticker: Ticker,
  timestamps: readonly number[],
  currency: string,
): Promise<LinkFiatTicker[] | undefined> {
  const asset = getAsset(ticker);
  if (!asset) return undefined;
  const { prices } = await request<{ prices: PricePoint[] }>(`${chartPath(asset)}/range`, {
    vs_currency: currency,
    from: String(Math.min(...timestamps) - DAY),
    to: String(Math.max(...timestamps) + DAY),
  });
  return timestamps.map((ts) => {
    const price = findNearest(prices, ts * 1000);
    return { ts, rates: price === undefined ? {} : { [currency]: price } };
  });
}

function findNearest(prices: readonly PricePoint[], time: number): number | undefined {
  let low = 0;
  let high = prices.length;
  while (low < high) {
    const middle = (low + high) >> 1;
    if ((prices[middle] as PricePoint)[0] < time) low = middle + 1;
    else high = middle;
  }
  const distance = (point: PricePoint) => Math.abs(point[0] - time);
  const [nearest] = prices
    .slice(Math.max(0, low - 1), low + 1)
    .sort((a, b) => distance(a) - distance(b));
  return nearest && distance(nearest) <= DAY * 1000 ? nearest[1] : undefined;
}

type ChartRequest = {
  ticker: Ticker;
  fiatCurrency: string;
  days: number | 'max';
  signal?: AbortSignal;
};

/** The price history of an asset, oldest first, or null when there is none to be had. */
export async function fetchCoinGeckoMarketChart({
  ticker,
  fiatCurrency,
  days,
  signal,
}: ChartRequest): Promise<PricePoint[] | null> {
  const asset = getAsset(ticker);
  if (!asset) return null;
  try {
    const query = { vs_currency: fiatCurrency, days: String(days) };
    const { prices } = await request<{ prices: PricePoint[] }>(chartPath(asset), query, { signal });
    return prices;
  } catch {
    return null;
  }
}
