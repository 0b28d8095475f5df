import type { BackendType, LinkFiatTicker } from '@korvel/blockchain-link-types';
import { getNetworkOptional } from '@velto-common/wallet-config';
import type { Ticker } from '@velto-common/wallet-types';
import type { NetworkSymbol } from '@velto-networks/core';
import type { RatesConnect } from './connect';
import * as indexer from './indexerTickers';
import { fetchMarketRates, fetchMarketRatesAt } from './marketData';
import { createFetchTransactionsRates } from './transactionRates';

const WEEK = 7 * 24 * 60 * 60;

export type HistoricTickers = { tickers: LinkFiatTicker[] };

type RatesRequest = {
  ticker: Ticker;
  localCurrency: string;
  backendType?: BackendType | 'coinjoin';
};

// An indexer says -1 where it knows no price: left in, it would be taken for one.
const keepPrices = ({ ts, rates }: LinkFiatTicker): LinkFiatTicker => ({
  ts,
  rates: Object.fromEntries(Object.entries(rates).filter(([, rate]) => rate > 0)),
});

/** Each source in turn, until one has what is wanted. A source that fails has nothing. */
async function askInTurn<T>(
  sources: readonly (() => Promise<T | null | undefined>)[],
  hasAnswer: (answer: T) => boolean,
): Promise<T | undefined> {
  for (const ask of sources) {
    try {
      const answer = await ask();
      if (answer && hasAnswer(answer)) return answer;
    } catch {
      // The next one may know.
    }
  }
  return undefined;
}

/** Only networks with an indexer behind them: other backends know no prices. */
const isIndexed = (symbol: NetworkSymbol, backendType?: string) =>
  (backendType ?? getNetworkOptional(symbol)?.backendOptions[0]?.type) === 'kestrix';

export function createFiatServices({ getKorvelConnect }: { getKorvelConnect: () => RatesConnect }) {
  async function askConnect<T>(call: Promise<{ success: boolean; payload?: T }>) {
    const { success, payload } = await call;
    return success ? payload : undefined;
  }

  /** What one whole coin or token is worth now. */
  async function fetchCurrentFiatRates({
    ticker,
    localCurrency,
    backendType,
    skipCache,
  }: RatesRequest & { skipCache?: boolean }) {
    const { symbol, tokenAddress } = ticker;
    const currencies = [...new Set([localCurrency, 'usd'])];
    const sources = [];
    if (isIndexed(symbol, backendType))
      sources.push(() =>
        askConnect(
          getKorvelConnect().blockchainGetCurrentFiatRates({
            coin: symbol,
            currencies,
            token: tokenAddress,
          }),
        ),
      );
    if (backendType === 'electrum' && !tokenAddress)
      sources.push(() => indexer.fetchCurrentFiatRates(symbol));
    sources.push(() => fetchMarketRates(ticker, currencies, skipCache));

    const answer = await askInTurn(sources, ({ rates }) => (rates[localCurrency] ?? 0) > 0);
    if (!answer) return undefined;
    const { ts, rates } = keepPrices(answer);
    return { rate: rates[localCurrency], usdRate: rates.usd, lastTickerTimestamp: ts };
  }

  /**
   * What it was worth at each of the times, which are unix seconds. Indexers know the tokens of
   * Ethereum well and those of other networks hardly: for these the market is asked at once.
   */
  async function getFiatRatesForTimestamps(
    ticker: Pick<Ticker, 'symbol' | 'tokenAddress'>,
    timestamps: readonly number[],
    currency: string,
    isElectrumBackend: boolean,
    isTokenOutsideEthereum = false,
    backendType?: string,
  ): Promise<HistoricTickers | null> {
    if (!timestamps.length) return { tickers: [] };
    const { symbol, tokenAddress } = ticker;
    const sources = [];
    if (isElectrumBackend && !tokenAddress)
      sources.push(() => indexer.getFiatRatesForTimestamps(symbol, timestamps, currency));
    else if (!isTokenOutsideEthereum && isIndexed(symbol, backendType))
      sources.push(() =>
        askConnect(
          getKorvelConnect().blockchainGetFiatRatesForTimestamps({
            coin: symbol,
            currencies: [currency],
            timestamps: [...timestamps],
            token: tokenAddress,
          }),
        ),
      );
    sources.push(async () => {
      const tickers = await fetchMarketRatesAt(ticker, timestamps, currency);
      return tickers && { tickers };
    });

    const answer = await askInTurn<HistoricTickers>(sources, ({ tickers }) =>
      tickers.some(({ rates }) => (rates[currency] ?? 0) > 0),
    );
    return answer ? { tickers: answer.tickers.map(keepPrices) } : null;
  }

  async function fetchLastWeekFiatRates({ ticker, localCurrency, backendType }: RatesRequest) {
    const weekAgo = Math.floor(Date.now() / 1000) - WEEK;
    const answer = await getFiatRatesForTimestamps(
      ticker,
      [weekAgo],
      localCurrency,
      backendType === 'electrum',
      false,
      backendType,
    );
    const [found] = answer?.tickers ?? [];
    return found && { rate: found.rates[localCurrency], lastTickerTimestamp: found.ts };
  }

  return {
    fetchCurrentFiatRates,
    fetchLastWeekFiatRates,
    fetchTransactionsRates: createFetchTransactionsRates(getFiatRatesForTimestamps),
    getFiatRatesForTimestamps,
  };
}
