export {
  areTxSimulationMethods,
  getNetworkFromTxSimulationAction,
  getTargetContractFromTxSimulationAction,
  isEvmTxSimulationSupported,
  type SimulatedEvmTransaction,
  type TxSimulationAction,
} from './actions';
export {
  computeGasFeeInWei,
  getAssetDiffTransferAmount,
  getGasLimitFromGasEstimation,
  getSolanaAssetDiffLabel,
  getStellarAssetDiffLabel,
} from './amounts';
export type {
  AssetDiff,
  AssetExposure,
  AssetTransfer,
  TxSimulationAnswer,
  TxSimulationResult,
} from './answer';
export {
  getNetworkByBlockaidChain,
  resolveBlockaidEvmChain,
  resolveBlockaidSolanaChain,
  resolveBlockaidStellarChain,
} from './chains';
export { getBlockaidClient } from './client';
export {
  scanDapp,
  simulateTransaction,
  type TxSimulation,
  useDappScan,
  useHasSufficientFundsForGas,
  useNetworkTxSimulation,
  useTxSimulation,
} from './queries';
export { getTxSimulationParams, type TxSimulationParams } from './request';
export {
  type AssetChange,
  getEvmSimulationSummary,
  getSimulationErrorRiskLevel,
  getTxSimulationRiskSummary,
  isTxSimulationResultWithMethods,
  listAssetChanges,
  listOpenPermissions,
  type OpenPermission,
  type TxSimulationRiskSummary,
  type ValidationRisk,
} from './summary';
