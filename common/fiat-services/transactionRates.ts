import type { FiatRateKey, Ticker } from '@velto-common/wallet-types';
import {
  getFiatRateKeyFromTicker,
  roundTimestampToNearestPastHour,
} from '@velto-common/wallet-utils';

type FetchRates = (
  ticker: Ticker,
  timestamps: number[],
  baseCurrencyCode: string,
  isElectrumBackend: boolean,
  isTokenOutsideEthereum?: boolean,
) => Promise<{ tickers: { ts: number; rates: Record<string, number | undefined> }[] } | null>;

/** What an asset was worth in the hour that began at `timestamp`, in unix seconds. */
export type HistoricRate = { key: FiatRateKey; timestamp: number; rate: number };

/** Makes the function that looks up what an asset was worth when its transactions were mined. */
export const createFetchTransactionsRates =
  (fetchRates: FetchRates) =>
  async (
    ticker: Ticker,
    timestamps: readonly number[],
    baseCurrencyCode: string,
    isElectrumBackend: boolean,
    rates: HistoricRate[],
  ): Promise<void> => {
    const hours = [...new Set(timestamps.map(roundTimestampToNearestPastHour))];
    if (!hours.length) return;
    const isTokenOutsideEthereum = Boolean(ticker.tokenAddress) && ticker.symbol !== 'eth';
    const answer = await fetchRates(
      ticker,
      hours,
      baseCurrencyCode,
      isElectrumBackend,
      isTokenOutsideEthereum,
    );
    const key = getFiatRateKeyFromTicker(ticker, baseCurrencyCode);
    answer?.tickers.forEach((found, index) => {
      const rate = found.rates[baseCurrencyCode];
      const timestamp = hours[index];
      // Sources write -1 for a time they know nothing of.
      if (timestamp !== undefined && rate !== undefined && rate > 0)
        rates.push({ key, timestamp, rate });
    });
  };
