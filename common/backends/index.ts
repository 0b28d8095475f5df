export {
  BLOCKCHAIN_MODULE_PREFIX,
  type BlockchainNetworkState,
  blockchainActions,
  blockchainReducer,
  selectActiveBackendType,
  selectBlockchainBackendType,
  selectBlockchainHeightBySymbol,
  selectBlockchainUrl,
  selectGapLimit,
  selectIsBackendConnected,
  selectIsCustomBackendConfigured,
  selectIsElectrumBackendSelected,
} from './blockchainSlice';
