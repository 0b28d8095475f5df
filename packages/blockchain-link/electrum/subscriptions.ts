import {
  CustomError,
  type LinkSubscription,
  type LinkUnsubscription,
  type SubscriptionAnswer,
} from '@korvel/blockchain-link-types';
import { captureException } from '@korvel/utils';
import { transformTransaction } from '../kestrix/transforms';
import { unasked } from '../unasked';
import { getTransactions, type HistoryEntry } from './chainData';
import type { CachingElectrumClient, Header } from './client';
import { addressToScripthash, blockheaderToBlockhash } from './conversions';
import { isRefusal } from './jsonRpcClient';
import type { Context } from './requests';

type Answer = Promise<SubscriptionAnswer>;

const HEADERS = 'blockchain.headers.subscribe';
const STATUSES = 'blockchain.scripthash.subscribe';

/** What waits comes before what is mined, and of that the newest. */
export const mostRecent = (history: readonly HistoryEntry[]): HistoryEntry | undefined =>
  history.find(({ height }) => height === -1) ??
  history.find(({ height }) => height === 0) ??
  history.reduce<HistoryEntry | undefined>(
    (best, entry) => (best && best.height >= entry.height ? best : entry),
    undefined,
  );

async function subscribeBlocks({ connect, state, notify }: Context): Answer {
  const client = await connect();
  if (!state.getSubscription('block')) {
    const onBlock = unasked((headers: unknown) => {
      for (const { height, hex } of headers as Header[])
        notify({
          type: 'block',
          payload: { blockHeight: height, blockHash: blockheaderToBlockhash(hex) },
        });
    });
    state.addSubscription('block', onBlock);
    client.on(HEADERS, onBlock);
  }
  return { subscribed: true };
}

/** The addresses that this connection watches, by the name that the server has for each. */
const getWatched = ({ state }: Context) =>
  state.getSubscription<Map<string, string>>('notification');

async function onStatus(context: Context, client: CachingElectrumClient, scripthash: string) {
  const { state, notify } = context;
  const address = getWatched(context)?.get(scripthash);
  if (!address) return;
  const history = await client.request<HistoryEntry[]>(
    'blockchain.scripthash.get_history',
    scripthash,
  );
  const entry = mostRecent(history);
  if (!entry) return;
  const [transaction] = await getTransactions(client, [entry]);
  const account = state.getAccount(address);
  const descriptor = account?.descriptor ?? address;
  const tx = transformTransaction(transaction!, account?.addresses ?? descriptor);
  notify({ type: 'notification', payload: { descriptor, tx } });
}

/** Has the server watch whichever addresses it doesn't watch yet on this connection. */
async function watchAddresses(context: Context): Answer {
  const { connect, state } = context;
  const client = await connect();
  let watched = getWatched(context);
  if (!watched) {
    watched = new Map();
    state.addSubscription('notification', watched);
    client.on(STATUSES, (push) => {
      onStatus(context, client, (push as string[])[0]!).catch(captureException);
    });
  }
  const own = watched;
  const added = state
    .getAddresses()
    .map((address) => [addressToScripthash(address, client.network!), address] as const)
    .filter(([scripthash]) => !own.has(scripthash));
  for (const [scripthash, address] of added) own.set(scripthash, address);
  try {
    await Promise.all(added.map(([scripthash]) => client.request(STATUSES, scripthash)));
  } catch (error) {
    for (const [scripthash] of added) own.delete(scripthash);
    throw error;
  }
  return { subscribed: added.length > 0 };
}

async function forgetAddresses(context: Context): Answer {
  const { connect, state } = context;
  const client = await connect();
  const left = new Set(state.getAddresses());
  const watched = getWatched(context) ?? new Map<string, string>();
  const gone = [...watched].filter(([, address]) => !left.has(address));
  for (const [scripthash] of gone) watched.delete(scripthash);
  await Promise.all(
    gone.map(([scripthash]) =>
      // Servers of the protocol's version 1.4 don't know it yet, and what they tell is nobody's news then.
      client.request('blockchain.scripthash.unsubscribe', scripthash).catch((error) => {
        if (!isRefusal(error)) throw error;
      }),
    ),
  );
  return { subscribed: left.size > 0 };
}

export async function subscribe(context: Context, payload: LinkSubscription): Answer {
  const { connect, state } = context;
  // Without a connection nothing is subscribed, so nothing is noted either.
  await connect();
  switch (payload.type) {
    case 'block':
      return subscribeBlocks(context);
    case 'accounts':
      state.addAccounts(payload.accounts);
      return watchAddresses(context);
    case 'addresses':
      state.addAddresses(payload.addresses);
      return watchAddresses(context);
    default:
      throw new CustomError(`Subscription ${payload.type} not implemented`);
  }
}

export async function unsubscribe(context: Context, payload: LinkUnsubscription): Answer {
  const { connect, state } = context;
  switch (payload.type) {
    case 'block': {
      const client = await connect();
      const onBlock = state.getSubscription<(headers: unknown) => void>('block');
      if (onBlock) client.off(HEADERS, onBlock);
      state.removeSubscription('block');
      return { subscribed: false };
    }
    case 'accounts':
      state.removeAccounts(payload.accounts ?? state.getAccounts());
      return forgetAddresses(context);
    case 'addresses':
      if (!payload.addresses) state.removeAccounts(state.getAccounts());
      state.removeAddresses(payload.addresses ?? state.getAddresses());
      return forgetAddresses(context);
    default:
      throw new CustomError(`Subscription ${payload.type} not implemented`);
  }
}
