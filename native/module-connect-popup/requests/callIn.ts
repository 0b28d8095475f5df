import type { ConnectPopupActiveCall } from '@velto-common/connect-popup';

/** The call while it is in one of these states. */
export type CallIn<State extends ConnectPopupActiveCall['state']> = Extract<
  ConnectPopupActiveCall,
  { state: State }
>;
