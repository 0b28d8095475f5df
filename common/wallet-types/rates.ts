import type { NetworkSymbol } from '@velto-networks/core';
import type { Marked, TokenAddress } from './amounts';

export type FiatRateKey = Marked<string, 'fiat rate key'>;

/** The asset whose rate is wanted: a network's coin, or a token of that network. */
export type Ticker = {
  symbol: NetworkSymbol;
  tokenAddress?: TokenAddress;
  protocols?: string[];
};

export type FiatRate = {
  /** What one whole coin or token is worth. */
  rate?: number;
  usdRate?: number;
  lastTickerTimestamp?: number;
  lastSuccessfulFetchTimestamp?: number;
  isLoading?: boolean;
  error?: string | null;
};

export type FiatRates = Partial<Record<FiatRateKey, FiatRate>>;

/** For each key the rates of past hours, by the unix second in which the hour began. */
export type HistoricFiatRates = Partial<Record<FiatRateKey, Record<number, number>>>;
