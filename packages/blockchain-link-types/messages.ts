import type { CardanoProtocolParams } from './cardano';
import type {
  AccountAddresses,
  LinkAccountInfo,
  LinkAccountRequest,
  LinkBalanceHistoryPoint,
  LinkBlock,
  LinkFeeEstimate,
  LinkFeeRequest,
  LinkFiatTicker,
  LinkNotification,
  LinkServerInfo,
  LinkUtxo,
} from './records';
import type { LinkTransaction } from './transactions';

/** What the main side asks a worker. */
export const MESSAGES = {
  HANDSHAKE: 'm_handshake',
  CONNECT: 'm_connect',
  DISCONNECT: 'm_disconnect',
  SET_PROXY: 'm_set_proxy',
  GET_INFO: 'm_get_info',
  GET_BLOCK_HASH: 'm_get_block_hash',
  GET_BLOCK: 'm_get_block',
  GET_ACCOUNT_INFO: 'm_get_account_info',
  GET_ACCOUNT_UTXO: 'm_get_account_utxo',
  GET_TRANSACTION: 'm_get_transaction',
  GET_TRANSACTION_HEX: 'm_get_transaction_hex',
  GET_ACCOUNT_BALANCE_HISTORY: 'm_get_account_balance_history',
  GET_CURRENT_FIAT_RATES: 'm_get_current_fiat_rates',
  GET_FIAT_RATES_FOR_TIMESTAMPS: 'm_get_fiat_rates_for_timestamps',
  GET_FIAT_RATES_TICKERS_LIST: 'm_get_fiat_rates_tickers_list',
  ESTIMATE_FEE: 'm_estimate_fee',
  RPC_CALL: 'm_rpc_call',
  GET_CONTRACT_INFO: 'm_get_contract_info',
  GET_CARDANO_PROTOCOL_PARAMETERS: 'm_get_cardano_protocol_parameters',
  GET_EVM_CHAIN_ID: 'm_get_evm_chain_id',
  PUSH_TRANSACTION: 'm_push_transaction',
  SUBSCRIBE: 'm_subscribe',
  UNSUBSCRIBE: 'm_unsubscribe',
} as const;

/** How a worker answers, each request under the name of its question, and what it tells unasked. */
export const RESPONSES = {
  CONNECT: 'r_connect',
  DISCONNECT: 'r_disconnect',
  SET_PROXY: 'r_set_proxy',
  GET_INFO: 'r_get_info',
  GET_BLOCK_HASH: 'r_get_block_hash',
  GET_BLOCK: 'r_get_block',
  GET_ACCOUNT_INFO: 'r_get_account_info',
  GET_ACCOUNT_UTXO: 'r_get_account_utxo',
  GET_TRANSACTION: 'r_get_transaction',
  GET_TRANSACTION_HEX: 'r_get_transaction_hex',
  GET_ACCOUNT_BALANCE_HISTORY: 'r_get_account_balance_history',
  GET_CURRENT_FIAT_RATES: 'r_get_current_fiat_rates',
  GET_FIAT_RATES_FOR_TIMESTAMPS: 'r_get_fiat_rates_for_timestamps',
  GET_FIAT_RATES_TICKERS_LIST: 'r_get_fiat_rates_tickers_list',
  ESTIMATE_FEE: 'r_estimate_fee',
  RPC_CALL: 'r_rpc_call',
  GET_CONTRACT_INFO: 'r_get_contract_info',
  GET_CARDANO_PROTOCOL_PARAMETERS: 'r_get_cardano_protocol_parameters',
  GET_EVM_CHAIN_ID: 'r_get_evm_chain_id',
  PUSH_TRANSACTION: 'r_push_transaction',
  SUBSCRIBE: 'r_subscribe',
  UNSUBSCRIBE: 'r_unsubscribe',
  ERROR: 'r_error',
  CONNECTED: 'r_connected',
  DISCONNECTED: 'r_disconnected',
  NOTIFICATION: 'r_notification',
} as const;

export type ProxySettings = { host: string; port: number };

/** What a worker learns in the handshake. */
export type LinkWorkerSettings = {
  name: string;
  /** The backend's addresses. */
  server: string[];
  debug?: boolean;
  /** Milliseconds for the handshake, for connecting and for each request. */
  timeout?: number;
  /** Milliseconds without traffic after which a socket pings or closes. */
  pingTimeout?: number;
  /** Keep the connection open without subscriptions too. */
  keepAlive?: boolean;
  proxy?: ProxySettings;
  /** What one kind of worker needs besides. */
  [option: string]: unknown;
};

export type SubscribedAccount = { descriptor: string; addresses?: AccountAddresses };

export type LinkSubscription =
  | { type: 'block' }
  | { type: 'accounts'; accounts: SubscribedAccount[] }
  | { type: 'addresses'; addresses: string[] }
  | { type: 'fiatRates'; currency?: string }
  | { type: 'mempool' };

export type LinkUnsubscription =
  | { type: 'block' }
  | { type: 'accounts'; accounts?: SubscribedAccount[] }
  | { type: 'addresses'; addresses?: string[] }
  | { type: 'fiatRates' }
  | { type: 'mempool' };

export type SubscriptionAnswer = { subscribed: boolean; [field: string]: unknown };

/** Each question with its answer, by the keys of `MESSAGES`. */
export type LinkRequests = {
  CONNECT: { payload: undefined; answer: boolean };
  DISCONNECT: { payload: undefined; answer: boolean };
  /** Holds from the next connection on. */
  SET_PROXY: { payload: ProxySettings | undefined; answer: boolean };
  GET_INFO: { payload: undefined; answer: LinkServerInfo };
  GET_BLOCK_HASH: { payload: number; answer: string };
  GET_BLOCK: { payload: number | string; answer: LinkBlock };
  GET_ACCOUNT_INFO: { payload: LinkAccountRequest; answer: LinkAccountInfo };
  GET_ACCOUNT_UTXO: { payload: string; answer: LinkUtxo[] };
  GET_TRANSACTION: { payload: { txid: string; descriptor?: string }; answer: LinkTransaction };
  GET_TRANSACTION_HEX: { payload: string; answer: string };
  GET_ACCOUNT_BALANCE_HISTORY: {
    payload: {
      descriptor: string;
      from?: number;
      to?: number;
      groupBy?: number;
      currencies?: string[];
    };
    answer: LinkBalanceHistoryPoint[];
  };
  GET_CURRENT_FIAT_RATES: {
    payload: { currencies?: string[]; token?: string };
    answer: LinkFiatTicker;
  };
  GET_FIAT_RATES_FOR_TIMESTAMPS: {
    payload: { timestamps: number[]; currencies?: string[]; token?: string };
    answer: { tickers: LinkFiatTicker[] };
  };
  GET_FIAT_RATES_TICKERS_LIST: {
    payload: { timestamp?: number; token?: string };
    answer: { ts: number; availableCurrencies: string[] };
  };
  ESTIMATE_FEE: { payload: LinkFeeRequest; answer: LinkFeeEstimate[] };
  RPC_CALL: { payload: { from?: string; to: string; data: string }; answer: { data: string } };
  GET_CONTRACT_INFO: {
    payload: { contract: string; currency?: string; protocols?: string[] };
    answer: Record<string, unknown>;
  };
  GET_CARDANO_PROTOCOL_PARAMETERS: { payload: undefined; answer: CardanoProtocolParams };
  GET_EVM_CHAIN_ID: { payload: { url: string }; answer: number };
  PUSH_TRANSACTION: { payload: { hex: string; disableAlternativeRPC?: boolean }; answer: string };
  SUBSCRIBE: { payload: LinkSubscription; answer: SubscriptionAnswer };
  UNSUBSCRIBE: { payload: LinkUnsubscription; answer: SubscriptionAnswer };
};
export type LinkRequestType = keyof LinkRequests;

/** The request that a value of `MESSAGES` stands for. */
export type LinkRequestOf<Type extends (typeof MESSAGES)[LinkRequestType]> = {
  [Name in LinkRequestType]: (typeof MESSAGES)[Name] extends Type ? LinkRequests[Name] : never;
}[LinkRequestType];

/** The envelope of all messages between the two sides. Only the handshake has no id. */
export type LinkMessage = { id?: number; type: string; payload?: unknown };

/** Told unasked, with the id -1. */
export type LinkEvent =
  | { id: -1; type: typeof RESPONSES.CONNECTED }
  | { id: -1; type: typeof RESPONSES.DISCONNECTED; payload: true }
  | { id: -1; type: typeof RESPONSES.NOTIFICATION; payload: LinkNotification };
