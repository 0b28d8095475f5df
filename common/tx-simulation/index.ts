export {
  isEvmTxSimulationSupported,
  type TxSimulationAction,
} from './actions';
export {
  getAssetDiffTransferAmount,
  getGasLimitFromGasEstimation,
} from './amounts';
export type { AssetDiff, AssetExposure, TxSimulationResult } from './answer';
export {
  type TxSimulation,
  useDappScan,
  useTxSimulation,
} from './queries';
export {
  type AssetChange,
  getEvmSimulationSummary,
  getSimulationErrorRiskLevel,
  getTxSimulationRiskSummary,
  isTxSimulationResultWithMethods,
  listAssetChanges,
  listOpenPermissions,
  type OpenPermission,
  type ValidationRisk,
} from './summary';
