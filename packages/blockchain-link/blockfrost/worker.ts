import type {
  LinkNotification,
  LinkRequests,
  LinkServerInfo,
  SubscribedAccount,
} from '@korvel/blockchain-link-types';
import { loadCardanoLibrary } from '@korvel/network-cardano-coin-selection/loader';
import {
  type Context as AnyContext,
  BaseWorker,
  createWorkerFactory,
  type Handlers,
} from '../baseWorker';
import { checkLastUsed, checkOwnAddresses, isNamedBy } from '../ownAddresses';
import { createWatching, isToldAlready } from '../watching';
import type { LinkWorkerState } from '../workerState';
import { BlockfrostAPI } from './api';
import { transformAccountInfo, transformTransaction, transformUtxos } from './transforms';
import type { BlockfrostEvents } from './wire';

type Context = AnyContext<BlockfrostAPI>;
type Payload<Name extends keyof LinkRequests> = LinkRequests[Name]['payload'];

async function getInfo({ connect }: Context): Promise<LinkServerInfo> {
  const api = await connect();
  const info = await api.getServerInfo();
  return { ...info, url: api.options.url, network: info.shortcut };
}

async function getProtocol({ connect }: Context) {
  const protocol = await (await connect()).getProtocolParameters();
  return {
    minFeeA: protocol.min_fee_a,
    minFeeB: protocol.min_fee_b,
    keyDeposit: protocol.key_deposit,
    poolDeposit: protocol.pool_deposit,
    maxTxSize: protocol.max_tx_size,
    ...(protocol.coins_per_utxo_size && { coinsPerUtxoByte: protocol.coins_per_utxo_size }),
    ...(protocol.max_val_size && { maxValueSize: Number(protocol.max_val_size) }),
  };
}

const seenBy = (account: SubscribedAccount | undefined, address = '') =>
  account?.addresses ?? account?.descriptor ?? address;

async function getTransaction(
  { connect, state }: Context,
  { txid, descriptor }: Payload<'GET_TRANSACTION'>,
) {
  const txData = await (await connect()).getTransaction(txid);
  const account = descriptor ? state.getAccount(descriptor) : undefined;
  return transformTransaction({ txData }, seenBy(account, descriptor));
}

/** Deriving takes a phone a while, and the next address stays the same from answer to answer. */
const derived = new Map<string, string>();

/** Servers know no single addresses, only whole accounts. */
async function isPaid(api: BlockfrostAPI, descriptor: string, address: string): Promise<boolean> {
  for (let index = 1, total = 1; index <= total; index += 1) {
    const request = { descriptor, details: 'txs', page: index, pageSize: 100 } as const;
    const { history, page } = transformAccountInfo(await api.getAccountInfo(request));
    // Whatever number of pages a server names, behind an empty one there is nothing.
    if (!history.transactions?.length) return false;
    if (history.transactions.some((one) => isNamedBy(address, one))) return true;
    total = page?.total ?? 1;
  }
  return false;
}

async function getAccountInfo({ connect }: Context, request: Payload<'GET_ACCOUNT_INFO'>) {
  const { descriptor, details = 'basic' } = request;
  const api = await connect();
  const info = transformAccountInfo(await api.getAccountInfo({ ...request, details }));
  if (info.addresses) {
    const { deriveAddress } = await loadCardanoLibrary();
    const derive = (chain: 'receive' | 'change', index: number) => {
      const place = `${descriptor}/${chain}/${index}`;
      const address = derived.get(place) ?? deriveAddress(descriptor, chain, index);
      derived.set(place, address);
      return address;
    };
    checkOwnAddresses(info.addresses, derive);
    await checkLastUsed(info.addresses, derive, (address) => isPaid(api, descriptor, address));
  }
  return info;
}

/** One estimate for each wish: all blocks cost the same. */
async function estimateFee({ connect }: Context, request: Payload<'ESTIMATE_FEE'>) {
  const { lovelacePerByte } = await (await connect()).estimateFee(request);
  return (request.blocks ?? [1]).map(() => ({ feePerUnit: `${lovelacePerByte}` }));
}

const watching = createWatching<BlockfrostAPI>({
  block: (_: LinkWorkerState, { height, hash }: BlockfrostEvents['block']): LinkNotification => ({
    type: 'block',
    payload: { blockHeight: height ?? 0, blockHash: hash },
  }),
  notification: (state: LinkWorkerState, event: BlockfrostEvents['notification']) => {
    const { address = '', txData } = event;
    const account = state.getAccount(address);
    const descriptor = account?.descriptor ?? address;
    if (isToldAlready(state, descriptor, `${txData.hash} ${txData.block_height}`)) return undefined;
    const tx = transformTransaction(event, seenBy(account, address));
    return { type: 'notification', payload: { descriptor, tx } };
  },
});

class BlockfrostLinkWorker extends BaseWorker<BlockfrostAPI> {
  protected override readonly handlers: Handlers<BlockfrostAPI> = {
    GET_INFO: getInfo,
    GET_BLOCK_HASH: async ({ connect }, height) =>
      (await (await connect()).getBlockHash(height)).hash,
    GET_ACCOUNT_INFO: getAccountInfo,
    GET_ACCOUNT_UTXO: async ({ connect }, descriptor) =>
      transformUtxos(await (await connect()).getAccountUtxo(descriptor)),
    GET_ACCOUNT_BALANCE_HISTORY: async ({ connect }, request) =>
      (await connect()).getAccountBalanceHistory(request),
    GET_TRANSACTION: getTransaction,
    ESTIMATE_FEE: estimateFee,
    GET_CARDANO_PROTOCOL_PARAMETERS: getProtocol,
    PUSH_TRANSACTION: async ({ connect }, { hex }) => (await connect()).pushTransaction(hex),
    SUBSCRIBE: watching.subscribe,
    UNSUBSCRIBE: watching.unsubscribe,
  };

  protected override async tryConnect(url: string): Promise<BlockfrostAPI> {
    const { timeout, pingTimeout, keepAlive } = this.settings;
    const api = new BlockfrostAPI({ url, timeout, pingTimeout, keepAlive, agent: this.proxyAgent });
    await api.connect();
    return api;
  }

  protected override isRightCoin({ shortcut }: LinkServerInfo): boolean {
    return shortcut.toLowerCase() === this.settings.name.toLowerCase();
  }
}

export const BlockfrostWorker = createWorkerFactory(BlockfrostLinkWorker);
