export { useExcludedUtxos } from './excludedUtxos';
export { SendUtxoScreen } from './SendUtxoScreen';
export { useUtxoSelection } from './selection';
