import type { Account, AccountKey, StaticSessionId } from '@velto-common/wallet-types';
import type { TradingCoinInfo } from './catalogue';
import type { BuyQuote, CryptoId, ExchangeQuote, SellQuote } from './quotes';

/** The service may be away later, or know a provider or coin no more: these are the names that its tables had. */
type TradeNames = { provider?: string; coins: Record<CryptoId, TradingCoinInfo> };

type SavedTrade = {
  /** The trade was made at this time, written as an ISO text. */
  date: string;
  /** The service calls a purchase by its payment's id, and any other trade by its order's. */
  key: string;
  /** The trade is shown only in the wallet that made it. */
  deviceState: StaticSessionId;
  /** This account sends the coins, or gets those that were bought. */
  accountKey: AccountKey;
  receiveAccountKey?: AccountKey;
  /** The service knows the trade under this key alone. */
  apiKey: string;
  names?: TradeNames;
  isFixedRate?: boolean;
  isMevProtected?: boolean;
  /** A trade that the user has paid by such a transaction is never paid again. */
  txid?: string;
  /** The payment left the phone under these ids, answered or not: a raised fee gives it another. */
  attempts?: string[];
  /**
   * By these ids: when it was sent, its number among the account's, and the coins ("txid:vout") that have to stay as they
   * are for it. Whatever else takes the number or one of the coins has ended it.
   */
  needs?: Record<string, { nonce?: string; coins: string[]; sentAt?: number }>;
  /** The exchange may have the signed order, though its answer got lost: it can be filled until it ends. */
  isUnsettled?: boolean;
  /** The app has ended the trade by what became of its payment: where that changes, the trade goes on. */
  isEndedHere?: boolean;
  /** The provider has paid the user by this transaction. */
  payoutTxid?: string;
};

export type TradingBuyTrade = SavedTrade & { tradeType: 'buy'; data: BuyQuote };
export type TradingSellTrade = SavedTrade & { tradeType: 'sell'; data: SellQuote };
export type TradingExchangeTrade = SavedTrade & { tradeType: 'exchange'; data: ExchangeQuote };
export type TradingTrade = TradingBuyTrade | TradingSellTrade | TradingExchangeTrade;

/** Accounts with many addresses name the one that coins go to. */
export type TradingReceiveAddress = { path: string; address: string };
export type TradingReceiveAccount = { account: Account; address?: TradingReceiveAddress };
export type ReceiveChoice = { accountKey: AccountKey; address?: TradingReceiveAddress };
