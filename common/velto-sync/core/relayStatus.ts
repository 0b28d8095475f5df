import { exhaustive, safeParseUrl } from '@korvel/utils';
import { type AppDispatch, createWeakMapSelector, type RootState } from '@velto-common/redux-utils';
import { veltoSyncActions } from './veltoSyncSlice';

export type RelayConnectionEvent = { url: string } & (
  | { type: 'add' | 'remove' | 'connect' | 'disconnect' }
  | { type: 'error'; errorMessage: string }
);

/** The relay reads the owner from the address: without it all wallets share one entry. */
function getRelay(url: string): string | undefined {
  const parsed = safeParseUrl(url);
  return parsed ? `${parsed.protocol}//${parsed.host}${parsed.pathname}` : undefined;
}

export const createUpdateRelayConnectionStatus =
  ({ dispatch }: { dispatch: AppDispatch }) =>
  (event: RelayConnectionEvent): void => {
    const url = getRelay(event.url);
    if (!url) return;
    const timestamp = Date.now();
    const { setVeltoSyncRelayConnection: set } = veltoSyncActions;
    switch (event.type) {
      case 'add':
        dispatch(veltoSyncActions.addVeltoSyncRelayConnection({ url }));
        return;
      case 'remove':
        dispatch(veltoSyncActions.removeVeltoSyncRelayConnection({ url }));
        return;
      case 'connect':
        dispatch(set({ state: 'connected', timestamp, url }));
        return;
      case 'disconnect':
        dispatch(set({ state: 'disconnected', timestamp, url }));
        return;
      case 'error':
        dispatch(set({ state: 'error', timestamp, url, errorMessage: event.errorMessage }));
        return;
      default:
        exhaustive(event);
    }
  };

/** Each wallet has a connection of its own to the one relay: it comes with the first and goes with the last. */
export function createRelayEventFilter(update: (event: RelayConnectionEvent) => void) {
  const connections = new Map<string, number>();
  return (event: RelayConnectionEvent): void => {
    const relay = getRelay(event.url) ?? event.url;
    const before = connections.get(relay) ?? 0;
    if (event.type === 'add') connections.set(relay, before + 1);
    if (event.type === 'remove') connections.set(relay, before - 1);
    const isOneOfSeveral =
      event.type === 'add' ? before > 0 : event.type === 'remove' && before > 1;
    if (!isOneOfSeveral) update(event);
  };
}

type State = Pick<RootState, 'veltoSync'>;
const createSelector = createWeakMapSelector.withTypes<State>();

export const selectVeltoSyncRelayConnectionStatuses = ({ veltoSync }: State) =>
  veltoSync.relayConnectionStatuses;

export const selectIsVeltoSyncRelayConnected = createSelector(
  [selectVeltoSyncRelayConnectionStatuses],
  (statuses) => statuses.some(({ state }) => state === 'connected'),
);

export const selectLastVeltoSyncRelayDisconnectedTimestamp = createSelector(
  [selectVeltoSyncRelayConnectionStatuses],
  (statuses) =>
    statuses.reduce<number | null>(
      (last, { lastDisconnectedTimestamp: time }) =>
        time === null ? last : Math.max(time, last ?? time),
      null,
    ),
);
