// Subscriptions of backends that answer over one socket: which addresses are watched, and who listens.
import {
  CustomError,
  type LinkNotification,
  type LinkSubscription,
  type LinkUnsubscription,
  type SubscribedAccount,
  type SubscriptionAnswer,
} from '@korvel/blockchain-link-types';
import type { TypedEmitter } from '@korvel/utils';
import type { Connection, Context } from './baseWorker';
import { unasked } from './unasked';
import type { LinkWorkerState } from './workerState';

type Answer = Promise<SubscriptionAnswer>;

type WatchingApi = Connection & {
  subscribeBlock: () => Answer;
  unsubscribeBlock: () => Answer;
  /** The complete set to watch. */
  subscribeAddresses: (addresses: string[]) => Answer;
  unsubscribeAddresses: () => Answer;
};

/** What an event tells the owner. */
type Listener = (state: LinkWorkerState, event: never) => LinkNotification | undefined;

/** Milliseconds in which one transaction is told to an account once. */
const SAME_NEWS = 10_000;

/** Servers tell of each address that a transaction touches, which may be hundreds of one account. */
export function isToldAlready(state: LinkWorkerState, descriptor: string, news: string): boolean {
  const place = `told ${descriptor}`;
  if (state.cache.get(place) === news) return true;
  state.cache.set(place, news, SAME_NEWS);
  return false;
}

/** Each client has events of its own kinds. */
const getEvents = (api: object) => api as TypedEmitter<Record<string, never>>;

/** There is a listener for "block", one for "notification", and whatever else the backend tells. */
export function createWatching<Api extends WatchingApi>(listeners: Record<string, Listener>) {
  /** One listener for each kind of event, however often somebody subscribes. */
  function listen(context: Context<Api>, api: Api, kind: string): void {
    const events = getEvents(api);
    events.removeAllListeners(kind);
    const listener = unasked((event: never) => {
      const news = listeners[kind]?.(context.state, event);
      if (news) context.notify(news);
    });
    events.on(kind, listener);
  }

  function stopListening({ state }: Context<Api>, api: Api, kind: string): void {
    getEvents(api).removeAllListeners(kind);
    state.removeSubscription(kind);
  }

  /**
   * Subscribes to a kind of event. The flag stands from the beginning, so that a second request finds it,
   * and falls again when a step fails: nobody may believe in a subscription that is none.
   */
  async function start(context: Context<Api>, kind: string, ask: (api: Api) => Answer): Answer {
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

  async function stop(context: Context<Api>, kind: string, ask: (api: Api) => Answer): Answer {
    if (!context.state.getSubscription(kind)) return { subscribed: false };
    const api = await context.connect();
    stopListening(context, api, kind);
    return ask(api);
  }

  /** The backend always watches exactly the addresses of the state. */
  const watchAddresses = (context: Context<Api>): Answer =>
    start(context, 'notification', (api) => api.subscribeAddresses(context.state.getAddresses()));

  async function watchRemaining(context: Context<Api>): Answer {
    const { connect, state } = context;
    if (state.getAddresses().length) return watchAddresses(context);
    const api = await connect();
    stopListening(context, api, 'notification');
    return api.unsubscribeAddresses();
  }

  // Without a connection nothing is subscribed, so nothing is noted either.
  async function subscribeAccounts(context: Context<Api>, accounts: SubscribedAccount[]): Answer {
    await context.connect();
    context.state.addAccounts(accounts);
    return watchAddresses(context);
  }

  async function subscribeAddresses(context: Context<Api>, addresses: string[]): Answer {
    await context.connect();
    context.state.addAddresses(addresses);
    return watchAddresses(context);
  }

  async function unsubscribeAddresses(context: Context<Api>, addresses?: string[]): Answer {
    const { connect, state } = context;
    await connect();
    if (!addresses) state.removeAccounts(state.getAccounts());
    state.removeAddresses(addresses ?? state.getAddresses());
    return watchRemaining(context);
  }

  async function subscribe(context: Context<Api>, payload: LinkSubscription): Answer {
    switch (payload.type) {
      case 'accounts':
        return subscribeAccounts(context, payload.accounts);
      case 'addresses':
        return subscribeAddresses(context, payload.addresses);
      case 'block':
        if (context.state.getSubscription('block')) return { subscribed: true };
        return start(context, 'block', (api) => api.subscribeBlock());
      default:
        throw new CustomError('invalid_param', '+type');
    }
  }

  async function unsubscribe(context: Context<Api>, payload: LinkUnsubscription): Answer {
    const { state } = context;
    switch (payload.type) {
      case 'accounts':
        state.removeAccounts(payload.accounts ?? state.getAccounts());
        return watchRemaining(context);
      case 'addresses':
        return unsubscribeAddresses(context, payload.addresses);
      case 'block':
        return stop(context, 'block', (api) => api.unsubscribeBlock());
      default:
        throw new CustomError('invalid_param', '+type');
    }
  }

  return { start, stop, subscribe, unsubscribe };
}
