// What positions are worth together, and which prices are missing for it.
import { BigNumber } from '@korvel/utils';
import { isTestnet } from '@velto-common/wallet-config';
import type {
  AmountInUnits,
  BaseCurrencyAmount,
  FiatRateKey,
  FiatRates,
  Ticker,
} from '@velto-common/wallet-types';
import { BASE_CURRENCY_ZERO, toFiatCurrency } from '@velto-common/wallet-utils';

export type EarnPositionAmount = {
  balance: AmountInUnits;
  fiatRateKey: FiatRateKey;
  tickerId: Ticker;
};

export type EarnFiatValuation = {
  tickerId: Ticker;
  /** Nothing while no price is known. */
  fiatAmount: BaseCurrencyAmount | null;
};

const identify = ({ symbol, tokenAddress }: Ticker) =>
  tokenAddress ? `${symbol}-${tokenAddress}` : symbol;

export const getUniqueTickers = (tickers: readonly Ticker[]): Ticker[] => {
  const first = new Map<string, Ticker>();
  for (const ticker of tickers) {
    const id = identify(ticker);
    if (!first.has(id)) first.set(id, ticker);
  }
  return [...first.values()];
};

export function getTokenFiatRate(
  rates: FiatRates | undefined,
  key: FiatRateKey,
): number | undefined {
  if (!rates) return undefined;
  const exact = rates[key]?.rate;
  if (exact) return exact;
  const wanted = key.toLowerCase();
  return Object.entries(rates).find(([other]) => other.toLowerCase() === wanted)?.[1]?.rate;
}

export const getEarnPositionFiatAmount = (
  { balance, fiatRateKey, tickerId }: EarnPositionAmount,
  rates: FiatRates,
): BaseCurrencyAmount | null =>
  isTestnet(tickerId.symbol)
    ? BASE_CURRENCY_ZERO
    : toFiatCurrency({ amount: balance, rate: rates[fiatRateKey]?.rate });

export const sumEarnFiatValuations = (valuations: readonly EarnFiatValuation[]): string =>
  valuations.reduce((sum, { fiatAmount }) => sum.plus(fiatAmount ?? 0), new BigNumber(0)).toFixed();

export const getEarnMissingRateTickerIds = (valuations: readonly EarnFiatValuation[]): Ticker[] =>
  getUniqueTickers(
    valuations.filter(({ fiatAmount }) => fiatAmount === null).map(({ tickerId }) => tickerId),
  );

export const hasAnyEarnFiatRate = (valuations: readonly EarnFiatValuation[]): boolean =>
  valuations.some(({ fiatAmount }) => fiatAmount !== null);
