export {
  prepareExplorerReducer,
  selectExplorer,
  selectNetworkExplorers,
  setNetworkExplorerThunk,
} from './explorerSlice';
export {
  completeNewestPage,
  demandSameServer,
  fetchHistoryPage,
  hasNewHistory,
  inTurnOfAccount,
  storeHistoryPage,
} from './historyPages';
export { hasTakenPlaceOf, isPastLimit } from './mergeHistory';
export {
  phishingActions,
  preparePhishingReducer,
  selectDustPhishingIsEnabled,
  selectDustPhishingThreshold,
} from './phishing/phishingSlice';
export {
  selectHasUnseenNonPhishingTransactionNotifications,
  selectIsAccountTransactionPhishing,
  selectIsPhishingTransaction,
  selectNonPhishingTransactionNotifications,
} from './phishingSelectors';
export { prepareStellarContractTokensReducer } from './stellarContractTokensSlice';
export { updateMissingTxFiatRatesThunk } from './transactionRates';
export {
  createStoreTransactionRetriever,
  injectTransactionRetriever,
} from './transactionRetriever';
export {
  fetchTransactionsPageThunk,
  fetchTransactionsUntilTimestampThunk,
} from './transactionsCommands';
export {
  selectAccountTransactions,
  selectAccountTransactionsWithNulls,
  selectAreAllAccountTransactionsLoaded,
  selectAreAllAccountTransactionsLoadedFromNowUntilTimestamp,
  selectNetworksWithPendingTxs,
  selectTransactionByAccountKeyAndTxid,
  selectTransactionConfirmations,
  selectTransactionsFetchStatus,
} from './transactionsSelectors';
export { selectTransactions, transactionsActions, transactionsReducer } from './transactionsSlice';
export {
  createSimpleTargetId,
  createTargets,
  createTokenTargetId,
  type TransactionTarget,
} from './transactionTargets';
export { payAll, withoutWaitingPayments } from './waitingPayments';
