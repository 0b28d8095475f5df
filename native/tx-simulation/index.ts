export {
  EvmTxSimulationAssetAmount,
  EvmTxSimulationAssetIcon,
  EvmTxSimulationRowInfoItems,
  EvmTxSimulationStackedInfoItems,
} from './evmAssets';
export { getSimulatedRisk, type SimulatedRisk } from './risks';
export { SimulatedChanges, SimulationProvider, SimulationView } from './SimulatedChanges';
export { EvmInsufficientGasWarning, TxSimulationRiskBanner } from './warnings';
