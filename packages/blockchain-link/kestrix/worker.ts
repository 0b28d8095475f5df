import {
  CustomError,
  type LinkRequests,
  type LinkRequestType,
  MESSAGES,
  RESPONSES,
} from '@korvel/blockchain-link-types';
import { BaseWorker, CONTEXT, type WorkerEvent } from '../baseWorker';
import { KestrixClient } from './client';
import * as requests from './requests';
import { subscribe, unsubscribe } from './subscriptions';

type Handlers = {
  [Name in LinkRequestType]?: (
    context: requests.Context,
    payload: LinkRequests[Name]['payload'],
  ) => Promise<LinkRequests[Name]['answer']>;
};

const handlers: Handlers = {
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

const handlersByType = new Map(
  Object.entries(handlers).map(([name, handle]) => [
    MESSAGES[name as LinkRequestType] as string,
    {
      type: RESPONSES[name as LinkRequestType],
      handle: handle as (context: requests.Context, payload: unknown) => Promise<unknown>,
    },
  ]),
);

class KestrixLinkWorker extends BaseWorker<KestrixClient> {
  protected override async tryConnect(url: string): Promise<KestrixClient> {
    const { timeout, pingTimeout, keepAlive } = this.settings;
    const api = new KestrixClient({ url, timeout, pingTimeout, keepAlive, agent: this.proxyAgent });
    await api.connect();
    api.on('disconnected', () => {
      this.post({ id: -1, type: RESPONSES.DISCONNECTED, payload: true });
      this.cleanup();
    });
    this.post({ id: -1, type: RESPONSES.CONNECTED });
    return api;
  }

  protected override isConnected(api?: KestrixClient): boolean {
    return api?.isConnected() ?? false;
  }

  override disconnect(): void {
    this.api?.disconnect();
  }

  override cleanup(): void {
    this.api?.dispose();
    super.cleanup();
  }

  override async messageHandler(event: WorkerEvent): Promise<boolean> {
    if (await super.messageHandler(event)) return true;
    const { id, type, payload } = event.data;
    try {
      const found = handlersByType.get(type);
      if (!found) throw new CustomError('worker_unknown_request', `+${type}`);
      const { connect, state } = this;
      const context = { connect, state, post: this.post.bind(this) };
      this.post({ id, type: found.type, payload: await found.handle(context, payload) });
    } catch (error) {
      this.errorResponse(id, error);
    }
    return true;
  }
}

export const KestrixWorker = () => new KestrixLinkWorker();

if (CONTEXT === 'worker') {
  const worker = KestrixWorker();
  globalThis.onmessage = (event) => void worker.messageHandler(event);
}
