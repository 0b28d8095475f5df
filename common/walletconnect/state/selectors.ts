import type { RootState } from '@velto-common/redux-utils';
import type { WalletConnectPendingProposal, WalletConnectSession } from './records';

export const selectSessions = (state: RootState): WalletConnectSession[] =>
  state.walletConnect.sessions;
export const selectSessionByTopic = (
  state: RootState,
  topic: string,
): WalletConnectSession | undefined =>
  selectSessions(state).find((session) => session.topic === topic);
export const selectPendingProposal = (state: RootState): WalletConnectPendingProposal | undefined =>
  state.walletConnect.pendingProposal;
