export { AccountsRediscoveryNeededWarning } from './AccountsRediscoveryNeededWarning';
export { syncAllAccountsWithBlockchainThunk } from './blockchain/blockchainEvents';
export { blockchainMiddleware } from './blockchain/blockchainMiddleware';
export { openByteStream } from './blockchain/byteStreams';
export { useBlockchainConnectionManager } from './blockchain/useBlockchainConnectionManager';
export {
  addPendingCoinVisibility,
  changeCoinVisibilityThunk,
  clearPendingCoinVisibility,
  type PendingCoinVisibilityState,
  pendingCoinVisibilitySlice,
  selectPendingCoinVisibilitySymbols,
  toggleBitcoinAmountUnitsThunk,
} from './coinVisibility';
export { prepareDiscoveryMiddleware } from './discoveryMiddleware';
export {
  selectDeviceEnabledDiscoveryNetworkSymbols,
  selectShouldRediscover,
} from './discoverySelectors';
export {
  CREATE_AND_BACKUP_WALLET,
  getDiscoveryTrigger,
  RECOVER_WALLET,
} from './discoveryTrigger';
export { useIsDiscoveryDurationTooLong } from './useIsDiscoveryDurationTooLong';
