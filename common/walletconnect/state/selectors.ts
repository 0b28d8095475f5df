import { selectDeviceStatesNotRemembered } from '@velto-common/device';
import type { RootState } from '@velto-common/redux-utils';
import type { WalletConnectPendingProposal, WalletConnectSession } from './records';
import type { RequestedPayment, WalletConnectState } from './slice';

export const selectSessions = (state: RootState): WalletConnectSession[] =>
  state.walletConnect.sessions;
export const selectSessionByTopic = (
  state: RootState,
  topic: string,
): WalletConnectSession | undefined =>
  selectSessions(state).find((session) => session.topic === topic);
export const selectPendingProposal = (state: RootState): WalletConnectPendingProposal | undefined =>
  state.walletConnect.pendingProposal;

/** What outlives the app: of a wallet that is not to be remembered neither its sites nor what it paid them. */
export function selectStoredWalletConnect(
  state: RootState,
): Pick<WalletConnectState, 'wallets' | 'payments'> {
  const { wallets, payments } = state.walletConnect;
  const notRemembered = selectDeviceStatesNotRemembered(state);
  const kept = Object.entries(wallets).filter(([, wallet]) => !notRemembered.includes(wallet));
  const isKept = ({ text }: RequestedPayment) =>
    kept.some(([topic]) => text.startsWith(`[${JSON.stringify(topic)},`));
  return {
    wallets: Object.fromEntries(kept),
    payments: Object.fromEntries(Object.entries(payments).filter(([, one]) => isKept(one))),
  };
}
