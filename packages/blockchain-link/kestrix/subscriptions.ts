import type {
  LinkNotification,
  LinkSubscription,
  LinkUnsubscription,
  SubscriptionAnswer,
} from '@korvel/blockchain-link-types';
import { createWatching, isToldAlready } from '../watching';
import type { LinkWorkerState } from '../workerState';
import type { KestrixClient } from './client';
import type { Context } from './requests';
import { transformTransaction } from './transforms';
import type { KestrixEvents } from './wire';

type Answer = Promise<SubscriptionAnswer>;

const onNewBlock = (
  _: LinkWorkerState,
  { height, hash, evmData = null }: KestrixEvents['block'],
): LinkNotification => ({
  type: 'block',
  payload: { blockHeight: height, blockHash: hash, evmData },
});

function onTransaction(
  state: LinkWorkerState,
  { address, tx }: KestrixEvents['notification'],
): LinkNotification | undefined {
  if (!tx) return undefined;
  const account = state.getAccount(address);
  const descriptor = account?.descriptor ?? address;
  if (isToldAlready(state, descriptor, `${tx.txid} ${tx.blockHeight}`)) return undefined;
  const transaction = transformTransaction(tx, account?.addresses ?? descriptor);
  return { type: 'notification', payload: { descriptor, tx: transaction } };
}

const onNewFiatRates = (
  _: LinkWorkerState,
  { rates }: KestrixEvents['fiatRates'],
): LinkNotification => ({
  type: 'fiatRates',
  payload: { rates },
});

const onMempoolTx = (_: LinkWorkerState, payload: KestrixEvents['mempool']): LinkNotification => ({
  type: 'mempool',
  payload,
});

const listeners = {
  block: onNewBlock,
  notification: onTransaction,
  fiatRates: onNewFiatRates,
  mempool: onMempoolTx,
};
const watching = createWatching<KestrixClient>(listeners);

export async function subscribe(context: Context, payload: LinkSubscription): Answer {
  switch (payload.type) {
    case 'fiatRates':
      return watching.start(context, 'fiatRates', (api) =>
        api.subscribeFiatRates(payload.currency),
      );
    case 'mempool':
      return watching.start(context, 'mempool', (api) => api.subscribeMempool());
    default:
      return watching.subscribe(context, payload);
  }
}

export async function unsubscribe(context: Context, payload: LinkUnsubscription): Answer {
  switch (payload.type) {
    case 'fiatRates':
      return watching.stop(context, 'fiatRates', (api) => api.unsubscribeFiatRates());
    case 'mempool':
      return watching.stop(context, 'mempool', (api) => api.unsubscribeMempool());
    default:
      return watching.unsubscribe(context, payload);
  }
}
