import { CustomError } from '@korvel/blockchain-link-types';
import { type AddressCache, createAddressCache } from '@korvel/utxo';
import { BaseWorker, createWorkerFactory, type Handlers } from '../baseWorker';
import { CachingElectrumClient } from './client';
import { blockheaderToBlockhash } from './conversions';
import * as requests from './requests';
import { createSocket } from './sockets';
import { subscribe, unsubscribe } from './subscriptions';

const DEFAULT_TIMEOUT = 20_000;

/** The same addresses belong to the coins of several chains: only the first block tells them apart. */
async function checkChain(client: CachingElectrumClient, genesis: unknown): Promise<void> {
  if (!genesis) return;
  const first = await client.request<string>('blockchain.block.header', 0);
  if (blockheaderToBlockhash(first) !== genesis)
    throw new CustomError('invalid_answer', `${client.options?.url} serves another coin`);
}

class ElectrumLinkWorker extends BaseWorker<CachingElectrumClient> {
  private readonly addressCaches = new Map<unknown, AddressCache>();

  protected override readonly handlers: Handlers<CachingElectrumClient> = {
    GET_INFO: requests.getInfo,
    GET_BLOCK_HASH: requests.getBlockHash,
    GET_TRANSACTION_HEX: requests.getTransactionHex,
    ESTIMATE_FEE: requests.estimateFee,
    PUSH_TRANSACTION: requests.pushTransaction,
    SUBSCRIBE: subscribe,
    UNSUBSCRIBE: unsubscribe,
    ...requests.createAccountRequests(({ network }) => {
      const cache = this.addressCaches.get(network) ?? createAddressCache(network!);
      this.addressCaches.set(network, cache);
      return cache;
    }),
  };

  protected override async tryConnect(url: string): Promise<CachingElectrumClient> {
    const { name, debug, timeout = DEFAULT_TIMEOUT, keepAlive, genesis } = this.settings;
    const client = new CachingElectrumClient();
    try {
      await client.connect(createSocket(url, { timeout, keepAlive }), {
        url,
        coin: name || 'BTC',
        debug,
        timeout,
        client: { name: 'blockchain-link', protocolVersion: '1.4' },
      });
      await checkChain(client, genesis);
      return client;
    } catch (error) {
      client.dispose();
      throw error;
    }
  }

  protected override async serve(type: string, payload: unknown) {
    if (type !== 'raw') return super.serve(type, payload);
    const { method, params } = payload as { method: string; params: unknown[] };
    const client = await this.connect();
    return { type: method, answer: await client.request(method, ...params) };
  }
}

export const ElectrumWorker = createWorkerFactory(ElectrumLinkWorker);
