import type { Account, AccountKey, StaticSessionId } from '@velto-common/wallet-types';
import type { BuyQuote, ExchangeQuote, SellQuote } from './quotes';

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
  isFixedRate?: boolean;
  isMevProtected?: boolean;
  /** The user's own payment: a trade that has one is never paid again. */
  txid?: string;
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
