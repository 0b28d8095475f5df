import type { Account, AccountKey, StaticSessionId } from '@velto-common/wallet-types';
import type { TradingCoinInfo } from './catalogue';
import type { BuyQuote, CryptoId, ExchangeQuote, SellQuote } from './quotes';

/** As the service's tables had them: it may be away later, or know a provider or coin no more. */
export type TradeNames = { provider?: string; coins: Record<CryptoId, TradingCoinInfo> };

type SavedTrade = {
  /** When it was made, as an ISO text. */
  date: string;
  /** What the trade goes by at the service: a purchase's payment id, or the order's. */
  key: string;
  /** The wallet that made it: only there it is shown. */
  deviceState: StaticSessionId;
  /** Sends the coins, or gets those that were bought. */
  accountKey: AccountKey;
  receiveAccountKey?: AccountKey;
  /** The service knows the trade under this key alone. */
  apiKey: string;
  names?: TradeNames;
  isFixedRate?: boolean;
  isMevProtected?: boolean;
  /** The user's own payment: a trade that has one is never paid again. */
  txid?: string;
  /** Ids under which that payment left the phone, answered or not: a raised fee gives it another. */
  attempts?: string[];
  /** Payments to the user themselves that are to take its place. */
  recalls?: string[];
  /** A signed order that the exchange may have, though its answer got lost: it can be filled until it ends. */
  isUnsettled?: boolean;
  /** The payment to the user, once the service tells it. */
  payoutTxid?: string;
};

export type TradingBuyTrade = SavedTrade & { tradeType: 'buy'; data: BuyQuote };
export type TradingSellTrade = SavedTrade & { tradeType: 'sell'; data: SellQuote };
export type TradingExchangeTrade = SavedTrade & { tradeType: 'exchange'; data: ExchangeQuote };
export type TradingTrade = TradingBuyTrade | TradingSellTrade | TradingExchangeTrade;

/** Where coins go: accounts with many addresses name one of them. */
export type TradingReceiveAddress = { path: string; address: string };
export type TradingReceiveAccount = { account: Account; address?: TradingReceiveAddress };
/** The same as the state keeps it. */
export type ReceiveChoice = { accountKey: AccountKey; address?: TradingReceiveAddress };
