export { getSimulatedRisk } from './risks';
export { SimulationView } from './SimulatedChanges';
export { TxSimulationRiskBanner } from './warnings';
