export {
  type ExplorerConfig,
  explorerActions,
  explorerInitialState,
  prepareExplorerReducer,
  selectExplorer,
  selectNetworkExplorers,
  selectNetworkExplorerType,
  setNetworkExplorerThunk,
} from './explorerSlice';
export {
  completeNewestPage,
  fetchHistoryPage,
  hasNewHistory,
  inTurnOfAccount,
  storeHistoryPage,
} from './historyPages';
export {
  getTransactionWithFiatAmounts,
  hasNetworkPotentialFraudTransactions,
  isPhishingTransaction,
  isTransactionWhitelisted,
  PHISHING_WHITELISTED_TX_TYPES,
} from './phishing/phishing';
export {
  DUST_PHISHING_THRESHOLD,
  DUST_PHISHING_THRESHOLD_CURRENCY,
  phishingActions,
  phishingInitialState,
  preparePhishingReducer,
  selectActiveDustPhishingThreshold,
  selectDustPhishingIsEnabled,
  selectDustPhishingThreshold,
  selectPhishing,
} from './phishing/phishingSlice';
export {
  createPhishingResult,
  type PhishingDetectorId,
  type PhishingResult,
  PhishingTransactionValidator,
} from './phishing/phishingValidator';
export {
  selectHasUnseenNonPhishingTransactionNotifications,
  selectIsAccountTransactionPhishing,
  selectIsPhishingTransaction,
  selectNonPhishingTransactionNotifications,
} from './phishingSelectors';
export {
  prepareStellarContractTokensReducer,
  selectIsStellarContractTokenWatched,
  selectStellarContractTokens,
  stellarContractTokensActions,
  stellarContractTokensInitialState,
} from './stellarContractTokensSlice';
export {
  selectTransactionsWithMissingRates,
  updateMissingTxFiatRatesThunk,
} from './transactionRates';
export {
  createStoreTransactionRetriever,
  createTransactionRetriever,
  injectTransactionRetriever,
  isAccountsTransactionsPageReady,
  type TransactionRetriever,
} from './transactionRetriever';
export {
  ALREADY_FETCHED,
  fetchAllTransactionsForAccountThunk,
  fetchTransactionsPageThunk,
  fetchTransactionsUntilTimestampThunk,
} from './transactionsCommands';
export {
  selectAccountTotalTransactions,
  selectAccountTransactions,
  selectAccountTransactionsFromNowUntilTimestamp,
  selectAccountTransactionsWithNulls,
  selectAreAllAccountTransactionsLoaded,
  selectAreAllAccountTransactionsLoadedFromNowUntilTimestamp,
  selectAreAllTransactionsLoaded,
  selectIsLoadingAccountTransactions,
  selectIsPageAlreadyFetched,
  selectNetworksWithPendingTxs,
  selectTransactionByAccountKeyAndTxid,
  selectTransactionConfirmations,
  selectTransactionsFetchStatus,
} from './transactionsSelectors';
export {
  selectTransactions,
  TRANSACTIONS_MODULE_PREFIX,
  type TransactionsFetchStatus,
  type TransactionsState,
  transactionsActions,
  transactionsInitialState,
  transactionsReducer,
} from './transactionsSlice';
export {
  asTxTargetId,
  createInternalTarget,
  createInternalTargetId,
  createSimpleTarget,
  createSimpleTargetId,
  createTargets,
  createTokenTarget,
  createTokenTargetId,
  isTokenTargetId,
  type TransactionTarget,
  type TxTargetId,
} from './transactionTargets';
export { useDirectRpcHistoryState } from './useDirectRpcHistoryState';
