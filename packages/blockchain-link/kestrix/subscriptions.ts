import {
  CustomError,
  type LinkNotification,
  type LinkSubscription,
  type LinkUnsubscription,
  type SubscribedAccount,
  type SubscriptionAnswer,
} from '@korvel/blockchain-link-types';
import { captureException } from '@korvel/utils';
import type { KestrixClient } from './client';
import type { Context } from './requests';
import { transformTransaction } from './transforms';
import type { KestrixEvents } from './wire';

type Answer = Promise<SubscriptionAnswer>;

const onNewBlock = (
  _: Context,
  { height, hash, evmData = null }: KestrixEvents['block'],
): LinkNotification => ({
  type: 'block',
  payload: { blockHeight: height, blockHash: hash, evmData },
});

/** Milliseconds in which one transaction is told to an account once. */
const SAME_NEWS = 10_000;

function onTransaction(
  { state }: Context,
  { address, tx }: KestrixEvents['notification'],
): LinkNotification | undefined {
  if (!tx) return undefined;
  const account = state.getAccount(address);
  const descriptor = account?.descriptor ?? address;
  // The indexer tells of each address that is touched, which may be hundreds of one account.
  const news = `${tx.txid} ${tx.blockHeight}`;
  const place = `told ${descriptor}`;
  if (state.cache.get(place) === news) return undefined;
  state.cache.set(place, news, SAME_NEWS);
  const transaction = transformTransaction(tx, account?.addresses ?? descriptor);
  return { type: 'notification', payload: { descriptor, tx: transaction } };
}

const onNewFiatRates = (_: Context, { rates }: KestrixEvents['fiatRates']): LinkNotification => ({
  type: 'fiatRates',
  payload: { rates },
});

const onMempoolTx = (_: Context, payload: KestrixEvents['mempool']): LinkNotification => ({
  type: 'mempool',
  payload,
});

/** What each kind of event tells the owner. */
const listeners = {
  block: onNewBlock,
  notification: onTransaction,
  fiatRates: onNewFiatRates,
  mempool: onMempoolTx,
};
type Kind = keyof typeof listeners;

/** One listener for each kind of event, however often somebody subscribes. */
function listen(context: Context, api: KestrixClient, kind: Kind): void {
  api.removeAllListeners(kind);
  api.on(kind, (event: unknown) => {
    try {
      const news = listeners[kind](context, event as never);
      if (news) context.notify(news);
    } catch (error) {
      // Nobody waits for it, and what a server gets wrong must not end the app.
      captureException(error);
    }
  });
}

function stopListening({ state }: Context, api: KestrixClient, kind: Kind): void {
  api.removeAllListeners(kind);
  state.removeSubscription(kind);
}

/**
 * Subscribes to a kind of event. The flag stands from the beginning, so that a second request finds it,
 * and falls again when a step fails: nobody may believe in a subscription that is none.
 */
async function start(
  context: Context,
  kind: Kind,
  ask: (api: KestrixClient) => Answer,
): Promise<SubscriptionAnswer> {
  const { connect, state } = context;
  state.addSubscription(kind);
  try {
    const api = await connect();
    // The flags of a lost connection are cleared, also while a new one opens.
    state.addSubscription(kind);
    listen(context, api, kind);
    return await ask(api);
  } catch (error) {
    state.removeSubscription(kind);
    throw error;
  }
}

async function stop(
  context: Context,
  kind: Kind,
  ask: (api: KestrixClient) => Answer,
): Promise<SubscriptionAnswer> {
  if (!context.state.getSubscription(kind)) return { subscribed: false };
  const api = await context.connect();
  stopListening(context, api, kind);
  return ask(api);
}

/** The backend always watches exactly the addresses of the state. */
const watchAddresses = (context: Context): Answer =>
  start(context, 'notification', (api) => api.subscribeAddresses(context.state.getAddresses()));

async function watchRemaining(context: Context): Answer {
  const { connect, state } = context;
  if (state.getAddresses().length) return watchAddresses(context);
  const api = await connect();
  stopListening(context, api, 'notification');
  return api.unsubscribeAddresses();
}

// Without a connection nothing is subscribed, so nothing is noted either.
async function subscribeAccounts(context: Context, accounts: SubscribedAccount[]): Answer {
  await context.connect();
  context.state.addAccounts(accounts);
  return watchAddresses(context);
}

function unsubscribeAccounts(context: Context, accounts?: SubscribedAccount[]): Answer {
  const { state } = context;
  state.removeAccounts(accounts ?? state.getAccounts());
  return watchRemaining(context);
}

async function subscribeAddresses(context: Context, addresses: string[]): Answer {
  await context.connect();
  context.state.addAddresses(addresses);
  return watchAddresses(context);
}

async function unsubscribeAddresses(context: Context, addresses?: string[]): Answer {
  const { connect, state } = context;
  await connect();
  if (!addresses) state.removeAccounts(state.getAccounts());
  state.removeAddresses(addresses ?? state.getAddresses());
  return watchRemaining(context);
}

async function subscribeBlock(context: Context): Answer {
  if (context.state.getSubscription('block')) return { subscribed: true };
  return start(context, 'block', (api) => api.subscribeBlock());
}
const unsubscribeBlock = (context: Context) =>
  stop(context, 'block', (api) => api.unsubscribeBlock());

const subscribeFiatRates = (context: Context, currency?: string) =>
  start(context, 'fiatRates', (api) => api.subscribeFiatRates(currency));
const unsubscribeFiatRates = (context: Context) =>
  stop(context, 'fiatRates', (api) => api.unsubscribeFiatRates());

const subscribeMempool = (context: Context) =>
  start(context, 'mempool', (api) => api.subscribeMempool());
const unsubscribeMempool = (context: Context) =>
  stop(context, 'mempool', (api) => api.unsubscribeMempool());

export async function subscribe(context: Context, payload: LinkSubscription): Answer {
  switch (payload.type) {
    case 'accounts':
      return subscribeAccounts(context, payload.accounts);
    case 'addresses':
      return subscribeAddresses(context, payload.addresses);
    case 'block':
      return subscribeBlock(context);
    case 'fiatRates':
      return subscribeFiatRates(context, payload.currency);
    case 'mempool':
      return subscribeMempool(context);
    default:
      throw new CustomError('invalid_param', '+type');
  }
}

export async function unsubscribe(context: Context, payload: LinkUnsubscription): Answer {
  switch (payload.type) {
    case 'accounts':
      return unsubscribeAccounts(context, payload.accounts);
    case 'addresses':
      return unsubscribeAddresses(context, payload.addresses);
    case 'block':
      return unsubscribeBlock(context);
    case 'fiatRates':
      return unsubscribeFiatRates(context);
    case 'mempool':
      return unsubscribeMempool(context);
    default:
      throw new CustomError('invalid_param', '+type');
  }
}
