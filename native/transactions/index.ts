export { TransactionsEmptyState } from './list/emptyStates';
export { selectHasAccountAnyTransactionsForToken } from './list/historySelectors';
export { TransactionList, transactionsToTokenMetadataSources } from './list/TransactionList';
export { useFetchMissingTransactionFiatRates } from './list/useFetchMissingTransactionFiatRates';
export { selectPaidAddressLabel } from './names/paymentLabels';
export { TransactionName, TransactionOutputLabel } from './names/TransactionName';
export { TransactionIcon } from './rows/TransactionIcon';
export { TransactionListItemContainer } from './rows/TransactionListItemContainer';
export { selectTransactionRate } from './rows/values';
