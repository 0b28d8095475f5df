import {
  createWeakMapSelector,
  type RootState,
  returnStableArrayIfEmpty,
} from '@velto-common/redux-utils';
import type { ConnectPopupActiveCall } from './activeCall';
import { CALL_SOURCE_WALLETCONNECT, type ConnectPopupCallSource } from './callSource';
import { findGrant } from './permissions';

type State = Pick<RootState, 'connectPopup'>;

export const selectConnectPopupCall = ({ connectPopup }: State) => connectPopup.activeCall;

/** Whether the device is busy with something else than the request in the popup. */
export const selectIsAwaitingDevice = ({ connectPopup }: State) => connectPopup.isAwaitingDevice;

/** The answer that is to be handed over next. */
export const selectPendingCallback = ({ connectPopup }: State) => connectPopup.callbacks[0];

export function selectConnectPopupCallWithState<Name extends ConnectPopupActiveCall['state']>(
  state: State,
  name: Name,
): Extract<ConnectPopupActiveCall, { state: Name }> | null {
  const call = selectConnectPopupCall(state);
  return call?.state === name ? (call as Extract<ConnectPopupActiveCall, { state: Name }>) : null;
}

/** WalletConnect has a list of its own. */
export const selectConnectAppPermissions = createWeakMapSelector.withTypes<State>()(
  [({ connectPopup }) => connectPopup.permissions],
  (permissions) =>
    returnStableArrayIfEmpty(permissions.filter(({ type }) => type !== CALL_SOURCE_WALLETCONNECT)),
);

export const selectIsConnectAppSilentModeByOrigin = (
  { connectPopup }: State,
  origin: string | undefined,
): boolean =>
  !!origin &&
  connectPopup.permissions.some((entry) => entry.origin === origin && entry.silentMode === true);

/** What this app was granted. An origin alone proves little: it counts for the same road only. */
export const selectGrant = ({ connectPopup }: State, source: ConnectPopupCallSource) =>
  findGrant(connectPopup.permissions, source);
