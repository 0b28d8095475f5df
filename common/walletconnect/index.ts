export { describePeer, writeSite } from './adapters/requests';
export {
  walletConnectDisconnectThunk,
  walletConnectWalletsMiddleware,
} from './commands/disconnect';
export { walletConnectInitThunk } from './commands/init';
export { type PairingFault, readPairingLink, walletConnectPairThunk } from './commands/pair';
export {
  getProposalNetworks,
  walletConnectApproveProposalThunk,
  walletConnectRejectProposalThunk,
} from './commands/proposal';
export { walletConnectSwitchSessionAccountThunk } from './commands/switchAccount';
export { reconnectWalletConnect } from './kit/kit';
export {
  getForeignNetworkName,
  getSessionNetworks,
  isWalletConnectSupportedNetwork,
} from './state/networks';
export { selectSessionAccounts } from './state/offeredAccounts';
export type {
  WalletConnectNetworkEntry,
  WalletConnectPendingProposal,
  WalletConnectSession,
} from './state/records';
export {
  selectPendingProposal,
  selectSessionByTopic,
  selectSessions,
  selectStoredWalletConnect,
} from './state/selectors';
export { prepareWalletConnectReducer, walletConnectActions } from './state/slice';
