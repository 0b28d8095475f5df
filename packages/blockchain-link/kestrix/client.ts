import type {
  LinkAccountRequest,
  LinkBalanceHistoryPoint,
  LinkBlock,
  LinkFeeEstimate,
  LinkFeeRequest,
  LinkFiatTicker,
  LinkRequests,
  SubscriptionAnswer,
} from '@korvel/blockchain-link-types';
import { BaseWebsocket } from '../baseWebsocket';
import { openWebsocket } from '../websocketClient';
import type {
  KestrixAccount,
  KestrixEvents,
  KestrixServerInfo,
  KestrixTransaction,
  KestrixUtxo,
} from './wire';

type Payload<Name extends keyof LinkRequests> = LinkRequests[Name]['payload'];

/** The indexer's operations. On the wire each has the name that it has here. */
export class KestrixClient extends BaseWebsocket<KestrixEvents> {
  protected override createWebsocket(): WebSocket {
    return openWebsocket(this.options);
  }

  protected override ping(): Promise<unknown> {
    return this.ask('ping');
  }

  private ask<T>(method: string, params: object = {}) {
    return this.sendMessage({ method, params }) as Promise<T>;
  }

  private listen(type: keyof KestrixEvents, method: string, params: object = {}) {
    return this.subscribe<SubscriptionAnswer>(type, { method, params });
  }

  private async unsubscribe(type: keyof KestrixEvents, method: string) {
    if (this.removeSubscription(type) === -1) return { subscribed: false };
    return this.ask<SubscriptionAnswer>(method);
  }

  getServerInfo = () => this.ask<KestrixServerInfo>('getServerInfo');
  getBlockHash = (height: number) => this.ask<{ hash: string }>('getBlockHash', { height });
  getBlock = (block: number | string) => this.ask<LinkBlock>('getBlock', { block });
  getAccountInfo = (request: LinkAccountRequest) =>
    this.ask<KestrixAccount>('getAccountInfo', request);
  getAccountUtxo = (descriptor: string) =>
    this.ask<KestrixUtxo[]>('getAccountUtxo', { descriptor });
  getTransaction = (txid: string) => this.ask<KestrixTransaction>('getTransaction', { txid });
  getAccountBalanceHistory = (request: Payload<'GET_ACCOUNT_BALANCE_HISTORY'>) =>
    this.ask<LinkBalanceHistoryPoint[]>('getAccountBalanceHistory', request);
  getCurrentFiatRates = (request: Payload<'GET_CURRENT_FIAT_RATES'>) =>
    this.ask<LinkFiatTicker>('getCurrentFiatRates', request);
  getFiatRatesForTimestamps = (request: Payload<'GET_FIAT_RATES_FOR_TIMESTAMPS'>) =>
    this.ask<{ tickers: LinkFiatTicker[] }>('getFiatRatesForTimestamps', request);
  getFiatRatesTickersList = (request: Payload<'GET_FIAT_RATES_TICKERS_LIST'>) =>
    this.ask<{ ts: number; available_currencies: string[] }>('getFiatRatesTickersList', request);
  estimateFee = (request: LinkFeeRequest) => this.ask<LinkFeeEstimate[]>('estimateFee', request);
  rpcCall = (request: Payload<'RPC_CALL'>) => this.ask<{ data: string }>('rpcCall', request);
  getContractInfo = (request: Payload<'GET_CONTRACT_INFO'>) =>
    this.ask<Record<string, unknown>>('getContractInfo', request);
  pushTransaction = (hex: string, disableAlternativeRPC?: boolean) =>
    this.ask<{ result: string }>('pushTransaction', { hex, disableAlternativeRPC });

  subscribeBlock = () => this.listen('block', 'subscribeBlock');
  unsubscribeBlock = () => this.unsubscribe('block', 'unsubscribeBlock');
  /** The complete set to watch. */
  subscribeAddresses = (addresses: string[]) =>
    this.listen('notification', 'subscribeAddresses', { addresses });
  unsubscribeAddresses = () => this.unsubscribe('notification', 'unsubscribeAddresses');
  subscribeFiatRates = (currency?: string) =>
    this.listen('fiatRates', 'subscribeFiatRates', { currency });
  unsubscribeFiatRates = () => this.unsubscribe('fiatRates', 'unsubscribeFiatRates');
  subscribeMempool = () => this.listen('mempool', 'subscribeMempool');
  unsubscribeMempool = () => this.unsubscribe('mempool', 'unsubscribeMempool');
}
