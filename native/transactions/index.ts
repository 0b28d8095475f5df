export {
  type RenderEmptyComponent,
  TransactionListEmptyState,
  TransactionsEmptyState,
} from './list/emptyStates';
export { OlderHistoryStatus, TransactionsListFooter } from './list/footer';
export { TransactionListGroupTitle } from './list/groupTitle';
export {
  type HistoryEntry,
  sortKeysPendingFirst,
  sortPendingTransactions,
} from './list/historyRows';
export { selectHasAccountAnyTransactionsForToken } from './list/historySelectors';
export { TransactionList, transactionsToTokenMetadataSources } from './list/TransactionList';
export { useFetchMissingTransactionFiatRates } from './list/useFetchMissingTransactionFiatRates';
export { useRefreshAccounts } from './list/useRefreshAccounts';
export { selectPaidAddressLabel, selectPaymentLabel } from './names/paymentLabels';
export {
  getTransactionNameId,
  TransactionName,
  TransactionOutputLabel,
  UnstakeTransactionDetailTitle,
} from './names/TransactionName';
export { getTransactionName } from './names/transactionNames';
export { type AmountChange, getCoinChange } from './rows/coinChange';
export { TransactionIcon } from './rows/TransactionIcon';
export {
  TokenTransferListItem,
  TransactionListItem,
  type TransactionSubtitle,
} from './rows/TransactionListItem';
export {
  TransactionListItemContainer,
  transactionListItemContainerStyle,
  valuesContainerStyle,
} from './rows/TransactionListItemContainer';
export { selectTransactionRate } from './rows/values';
