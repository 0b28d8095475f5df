import { type RootState, useSelector } from '@velto-common/redux-utils';
import { isBuyTrade, isSellFiatTrade, type TradeType, type TradingQuote } from '../records/quotes';
import type { RequestOf } from '../records/requests';
import type { RequestedSide } from './offers';

export type TypedAmount = {
  amount: string;
  /** The currency is a coin's id, or the code of a state's currency. */
  currency: string;
  isCrypto: boolean;
  side: RequestedSide;
};

/** The user filled in this side: the providers answer with the other. */
export function getTypedAmount(request: RequestOf<TradeType>): TypedAmount {
  if ('send' in request)
    return {
      amount: request.sendStringAmount,
      currency: request.send,
      isCrypto: true,
      side: 'from',
    };
  const { fiatCurrency, fiatStringAmount = '', cryptoStringAmount = '' } = request;
  const isBuy = 'wantCrypto' in request;
  const isCrypto = isBuy ? request.wantCrypto : request.amountInCrypto;
  const coin = isBuy ? request.receiveCurrency : request.cryptoCurrency;
  return {
    amount: isCrypto ? cryptoStringAmount : fiatStringAmount,
    currency: isCrypto ? coin : fiatCurrency,
    isCrypto,
    side: isBuy === isCrypto ? 'to' : 'from',
  };
}

const getType = (quote: TradingQuote): TradeType => {
  if (isBuyTrade(quote)) return 'buy';
  return isSellFiatTrade(quote) ? 'sell' : 'exchange';
};

const selectRequest = ({ trading }: RootState, quote: TradingQuote) =>
  trading[getType(quote)].request;

export function useTypedAmount(quote: TradingQuote): TypedAmount | undefined {
  const request = useSelector((state) => selectRequest(state, quote));
  return request && getTypedAmount(request);
}

/** The user types one side of a purchase or sale. Of an exchange it is always the same, so it isn't told. */
function selectTradingRequestedSide(
  state: RootState,
  quote: TradingQuote | undefined,
): RequestedSide | undefined {
  if (!quote || getType(quote) === 'exchange') return undefined;
  const request = selectRequest(state, quote);
  if (request) return getTypedAmount(request).side;
  return isBuyTrade(quote) ? 'from' : 'to';
}

export const useTradingRequestedSide = (quote: TradingQuote | undefined) =>
  useSelector((state) => selectTradingRequestedSide(state, quote));
