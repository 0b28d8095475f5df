import type { LinkServerInfo } from '@korvel/blockchain-link-types';
import { BaseWorker, createWorkerFactory, type Handlers } from '../baseWorker';
import { KestrixClient } from './client';
import * as requests from './requests';
import { subscribe, unsubscribe } from './subscriptions';

class KestrixLinkWorker extends BaseWorker<KestrixClient> {
  protected override readonly handlers: Handlers<KestrixClient> = {
    GET_INFO: requests.getInfo,
    GET_BLOCK_HASH: requests.getBlockHash,
    GET_BLOCK: requests.getBlock,
    GET_ACCOUNT_INFO: requests.getAccountInfo,
    GET_ACCOUNT_UTXO: requests.getAccountUtxo,
    GET_TRANSACTION: requests.getTransaction,
    GET_TRANSACTION_HEX: requests.getTransactionHex,
    GET_ACCOUNT_BALANCE_HISTORY: requests.getAccountBalanceHistory,
    GET_CURRENT_FIAT_RATES: requests.getCurrentFiatRates,
    GET_FIAT_RATES_FOR_TIMESTAMPS: requests.getFiatRatesForTimestamps,
    GET_FIAT_RATES_TICKERS_LIST: requests.getFiatRatesTickersList,
    ESTIMATE_FEE: requests.estimateFee,
    RPC_CALL: requests.rpcCall,
    GET_CONTRACT_INFO: requests.getContractInfo,
    PUSH_TRANSACTION: requests.pushTransaction,
    SUBSCRIBE: subscribe,
    UNSUBSCRIBE: unsubscribe,
  };

  protected override async tryConnect(url: string): Promise<KestrixClient> {
    const { timeout, pingTimeout, keepAlive } = this.settings;
    const api = new KestrixClient({ url, timeout, pingTimeout, keepAlive, agent: this.proxyAgent });
    await api.connect();
    return api;
  }

  protected override isRightCoin({ shortcut, network }: LinkServerInfo): boolean {
    const coin = this.settings.name.toLowerCase();
    return [shortcut, network].some((name) => name?.toLowerCase() === coin);
  }
}

export const KestrixWorker = createWorkerFactory(KestrixLinkWorker);
