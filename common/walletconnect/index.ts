export {
  adapters,
  getAdapterByMethod,
  getAdapterByNetwork,
  getNamespaces,
  processNamespaces,
} from './adapters';
export type { WalletConnectAdapter } from './adapters/adapter';
export { walletConnectAuthenticateThunk } from './commands/authenticate';
export {
  walletConnectDisconnectThunk,
  walletConnectWalletsMiddleware,
} from './commands/disconnect';
export { walletConnectInitThunk } from './commands/init';
export { type PairingFault, readPairingLink, walletConnectPairThunk } from './commands/pair';
export {
  getProposalNetworks,
  walletConnectApproveProposalThunk,
  walletConnectProposalThunk,
  walletConnectRejectProposalThunk,
} from './commands/proposal';
export { walletConnectRequestThunk } from './commands/request';
export { walletConnectSwitchSessionAccountThunk } from './commands/switchAccount';
export { createMetadata, PROJECT_ID, reconnectWalletConnect, stopKit } from './kit/kit';
export type { WalletConnectHost } from './kit/storage';
export {
  getForeignNetworkName,
  getSessionNetworks,
  isWalletConnectSupportedNetwork,
} from './state/networks';
export { selectOfferedAccounts } from './state/offeredAccounts';
export {
  type Validation,
  WALLETCONNECT_MODULE,
  type WalletConnectNetworkEntry,
  type WalletConnectPendingProposal,
  type WalletConnectSession,
} from './state/records';
export { selectPendingProposal, selectSessionByTopic, selectSessions } from './state/selectors';
export {
  prepareWalletConnectReducer,
  type WalletConnectState,
  walletConnectActions,
  walletConnectInitialState,
} from './state/slice';
