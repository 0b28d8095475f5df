// The offers tell which is the best, and what to say when none fits.
import { BigNumber } from '@korvel/utils';
import type { TradingProviderInfo } from '../records/catalogue';
import {
  type BuyQuote,
  type ExchangeQuote,
  isBuyTrade,
  isSellFiatTrade,
  type TradingQuote,
} from '../records/quotes';
import type { OfferChoice } from './quotesState';

export const TRADE_API_RELOAD_QUOTES_AFTER_SECONDS = 30;

/** The side that wasn't typed decides which offer is better: more of what one gets, less of what one pays. */
export type RequestedSide = 'from' | 'to';

const amountsOf = (quote: TradingQuote): { from: string; to: string } => {
  if (isBuyTrade(quote)) return { from: quote.fiatStringAmount, to: quote.receiveStringAmount };
  if (isSellFiatTrade(quote)) return { from: quote.cryptoStringAmount, to: quote.fiatStringAmount };
  return { from: quote.sendStringAmount, to: quote.receiveStringAmount };
};

/** A quote with a limit or an error in it only tells why there is no offer. */
const isOffer = ({ error, ...quote }: TradingQuote): boolean => {
  const { from, to } = amountsOf(quote as TradingQuote);
  return !error && Number(from) > 0 && Number(to) > 0;
};

const compare = (one: string, other: string) => new BigNumber(one).comparedTo(other) ?? 0;

/** The best offer comes first, and those that fall short of the typed amount come last. */
export function sortOffers<Quote extends TradingQuote>(
  quotes: readonly Quote[],
  requested: RequestedSide = 'from',
): Quote[] {
  const rank = (a: TradingQuote, b: TradingQuote) => {
    const [one, other] = [amountsOf(a), amountsOf(b)];
    return requested === 'to'
      ? compare(other.to, one.to) || compare(one.from, other.from)
      : compare(other.from, one.from) || compare(other.to, one.to);
  };
  return quotes.filter(isOffer).sort(rank);
}

/** The user's choice counts while somebody still offers it, else the best. */
export function findChosenOffer<Quote extends TradingQuote>(
  sorted: readonly Quote[],
  { exchange, paymentMethod }: OfferChoice,
): Quote | undefined {
  const payable = sorted.filter(
    (quote) =>
      !paymentMethod || !('paymentMethod' in quote) || quote.paymentMethod === paymentMethod,
  );
  return payable.find((quote) => quote.exchange === exchange) ?? payable[0] ?? sorted[0];
}

type NearestLimit = { kind: 'minimum' | 'maximum'; amount: string };

/** Where the amount is beyond every provider's limits, the user reads the one that asks for the smallest change. */
export function findNearestLimit(
  quotes: readonly TradingQuote[],
  typed: string,
): NearestLimit | undefined {
  const amount = new BigNumber(typed);
  const broken = quotes.flatMap(({ minAmount, maxAmount }): NearestLimit[] => {
    if (minAmount && amount.lt(minAmount)) return [{ kind: 'minimum', amount: minAmount }];
    if (maxAmount && amount.gt(maxAmount)) return [{ kind: 'maximum', amount: maxAmount }];
    return [];
  });
  const distance = (limit: NearestLimit) => amount.minus(limit.amount).abs();
  return broken.sort((a, b) => distance(a).comparedTo(distance(b)) ?? 0)[0];
}

type Compare = (a: number, b: number) => number;

/** The first quote stands for each way to pay. */
export function bestQuotePerPaymentMethodProjection(
  quotes: readonly BuyQuote[],
  compareRates: Compare,
): BuyQuote[] {
  const first = new Map<string, BuyQuote>();
  for (const quote of quotes)
    if (quote.paymentMethod && quote.paymentMethodName && !first.has(quote.paymentMethod))
      first.set(quote.paymentMethod, quote);
  return [...first.values()].sort((a, b) => compareRates(a.rate ?? 0, b.rate ?? 0));
}

type Providers = Record<string, TradingProviderInfo | undefined>;

export const groupExchangeQuotesByRateTypeProjection = <Quote extends TradingQuote>(
  quotes: readonly Quote[],
  providers: Providers,
): { fixed: Quote[]; float: Quote[] } => ({
  fixed: quotes.filter(({ exchange }) => providers[exchange]?.isFixedRate),
  float: quotes.filter(({ exchange }) => !providers[exchange]?.isFixedRate),
});

export const groupTradingExchangeQuotesProjection = (
  quotes: readonly ExchangeQuote[],
  providers: Providers,
): { fixed: ExchangeQuote[]; float: ExchangeQuote[]; dex: ExchangeQuote[] } => ({
  ...groupExchangeQuotesByRateTypeProjection(
    quotes.filter(({ isDex }) => !isDex),
    providers,
  ),
  dex: quotes.filter(({ isDex }) => isDex),
});

export type Change = {
  fromValue: string;
  fromCurrency: string;
  toValue: string;
  toCurrency: string;
  isFromCrypto: boolean;
  isToCrypto: boolean;
};

export function getChange(quote: TradingQuote): Change {
  const { from: fromValue, to: toValue } = amountsOf(quote);
  const values = { fromValue, toValue };
  if (isBuyTrade(quote))
    return {
      ...values,
      fromCurrency: quote.fiatCurrency,
      toCurrency: quote.receiveCurrency,
      isFromCrypto: false,
      isToCrypto: true,
    };
  if (isSellFiatTrade(quote))
    return {
      ...values,
      fromCurrency: quote.cryptoCurrency,
      toCurrency: quote.fiatCurrency,
      isFromCrypto: true,
      isToCrypto: false,
    };
  return {
    ...values,
    fromCurrency: quote.send,
    toCurrency: quote.receive,
    isFromCrypto: true,
    isToCrypto: true,
  };
}
