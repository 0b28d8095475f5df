export { getExcludedUtxos, useExcludedUtxos } from './excludedUtxos';
export { SendUtxoScreen } from './SendUtxoScreen';
export { SendUtxoScreenHeader } from './SendUtxoScreenHeader';
export { selectedUtxosAtom, type Utxo, useUtxoSelection } from './selection';
export {
  advancedSearchTransactions,
  getTargetAmounts,
  numberSearchFilter,
  searchOperators,
} from './transactionSearch';
export { UtxoList } from './UtxoList';
export { filterAndCategorizeUtxos, filterUtxos, useFilteredUtxos } from './utxoSearch';
