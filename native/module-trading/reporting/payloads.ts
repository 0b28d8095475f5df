/*
 * Turns a quote and its coin info into the details that buy and sell reports carry, or null when
 * either the coin's id or its info is missing.
 */
import {
  type BuyQuote,
  type CryptoId,
  coinInfoToTradeableAsset,
  type SellQuote,
  type TradingCoinInfo,
} from '@velto-common/trading';

/**
 * Network and contract address are left out when empty, so the payload has no such keys.
 */
const describeCoin = (cryptoId: CryptoId, coinInfo: TradingCoinInfo) => {
  const { symbol, networkId, contractAddress } = coinInfoToTradeableAsset(cryptoId, coinInfo);
  return {
    cryptoLabel: symbol,
    ...(networkId && { cryptoNetworkSymbol: networkId }),
    ...(contractAddress && { cryptoContractAddress: contractAddress }),
  };
};

type Source<Quote> = { quote?: Partial<Quote>; coinInfo?: TradingCoinInfo };

/** Half a description would count as another coin, so there is none without the coin. */
export function getAnalyticsTradingBuyPayload({ quote, coinInfo }: Source<BuyQuote>) {
  if (!quote?.receiveCurrency || !coinInfo) return null;
  return {
    ...describeCoin(quote.receiveCurrency, coinInfo),
    paymentMethod: quote.paymentMethod,
    countryOfResidence: quote.country,
    exchangeName: quote.exchange,
  };
}

/**
 * The coin of a sale is the one given away, and the quote's payment method is reported as the way
 * the user receives the money.
 */
export function getAnalyticsTradingSellPayload({ quote, coinInfo }: Source<SellQuote>) {
  if (!quote?.cryptoCurrency || !coinInfo) return null;
  return {
    ...describeCoin(quote.cryptoCurrency, coinInfo),
    receiveMethod: quote.paymentMethod,
    countryOfResidence: quote.country,
    exchangeName: quote.exchange,
  };
}
