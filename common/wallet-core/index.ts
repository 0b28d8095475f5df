export {
  getAccountInfoAnalyticsPayload,
  isAccountActiveForAnalytics,
  reportAccountInfoThunk,
  reportWalletBalanceDebounced,
  reportWalletBalanceThunk,
} from './accounts/accountsAnalytics';
export { fetchAndUpdateAccountThunk } from './accounts/accountsCommands';
export { prepareAccountsMiddleware } from './accounts/accountsMiddleware';
export {
  accountRefreshed,
  accountsRefreshTimeInitialState,
  accountsRefreshTimeReducer,
  isAccountStaleSelector,
  selectAccountRefreshTime,
} from './accounts/accountsRefreshTime';
export {
  selectAccountByKey,
  selectAccountNetworkSymbol,
  selectAccountNetworkType,
  selectAccounts,
  selectAccountsByDeviceState,
  selectAdaAccountHasStaked,
  selectAllAccountsToList,
  selectAllSuccessfulAccountsToList,
  selectDeviceAccountKeyForNetworkSymbolAndAccountTypeWithIndex,
  selectDeviceAccounts,
  selectDeviceAccountsByNetworkSymbol,
  selectFormattedAccountType,
  selectHasOnlyEmptyPortfolioTracker,
  selectIsAccountUtxoBased,
  selectIsDiscoveredDeviceAccountless,
  selectIsTestnetAccount,
  selectNetworksWithPendingTxs,
  selectSolAccountHasStaked,
  selectVisibleDeviceAccounts,
  selectVisibleDeviceAccountsByNetworkSymbol,
  selectVisibleDeviceAccountsCountByNetworkSymbol,
} from './accounts/accountsSelectors';
export {
  ACCOUNTS_MODULE_PREFIX,
  accountsActions,
  accountsReducer,
  type SelectedAccount,
} from './accounts/accountsSlice';
export {
  fetchAccountTokens,
  getAccountAnalyticsTokenSymbols,
  getTokens,
  type TokenGroups,
} from './accounts/accountTokens';
export {
  getFormattedAccountType,
  getFormattedAccountTypeWithDefault,
} from './accounts/accountTypeLabels';
export {
  getStakingProvidersForAnalytics,
  hasAccountStakedForAnalytics,
} from './accounts/stakingForAnalytics';
export {
  initBlockchainThunk,
  onBlockchainDisconnectThunk,
  reconnectBlockchainThunk,
  setCustomBackendThunk,
  syncAccountsWithBlockchainThunk,
} from './blockchain/backends';
export {
  BLOCKCHAIN_MODULE_PREFIX,
  type BlockchainNetworkState,
  type BlockchainState,
  blockchainActions,
  blockchainInitialState,
  blockchainReducer,
  selectActiveBackendType,
  selectBlockchainBackendType,
  selectBlockchainHeightBySymbol,
  selectBlockchainUrl,
  selectGapLimit,
  selectIsCustomBackendConfigured,
  selectIsElectrumBackendSelected,
} from './blockchain/blockchainSlice';
export {
  prepareBlockchainSubscriptionMiddleware,
  subscribeBlockchainThunk,
  unsubscribeBlockchainThunk,
} from './blockchain/subscriptions';
export { prepareDeviceMiddleware } from './device/deviceMiddleware';
export {
  deviceWipedFromDeviceThunk,
  forgetDeviceDataThunk,
  forgetDeviceThunk,
  forgetDisconnectedDevicesThunk,
  preparePushNotificationMiddleware,
  wipeDeviceThunk,
} from './device/forgetting';
export {
  isScopedCallId,
  registerScopedCallId,
  unregisterScopedCallId,
} from './device/scopedCallIds';
export { showXpubOnDevice } from './device/showXpub';
export {
  selectDeviceSupportedNetworks,
  selectEnabledSupportedNetworks,
  selectSelectedFirstKhpDevice,
  selectSupportedNetworkByDevice,
} from './device/supportedNetworks';
export { defaultKorvelUIEventHandlerThunk } from './device/uiEvents';
export { failEntropyCheckThunk, resetDeviceWithEntropyCheckThunk } from './device/walletCreation';
export {
  applyDeviceStatesThunk,
  createImportedDeviceThunk,
  submitPassphraseThunk,
} from './device/wallets';
export {
  type DiscoveryCoinParams,
  selectAccountsToBeForgotten,
  selectDiscoveryAccountsParam,
  selectRediscoveryReason,
  selectShowRediscoverButton,
} from './discovery/coinsList';
export {
  cancelDiscoveryForRestartThunk,
  cancelDiscoveryThunk,
  confirmEmptyPassphraseThunk,
  ejectAllWalletsThunk,
  refreshWalletAccountsThunk,
  startDiscoveryThunk,
  switchToDuplicatedWalletThunk,
} from './discovery/discoveryCommands';
export {
  deleteDiscoveryThunk,
  getErrorCode,
  getReportableErrorCode,
  UNKNOWN_ERROR_CODE,
  updateDiscoveryThunk,
} from './discovery/discoveryRecords';
export {
  DISCOVERY_MODULE_PREFIX,
  type Discovery,
  type DiscoveryOutcome,
  type DiscoveryState,
  type DiscoveryStatus,
  type DiscoveryTrigger,
  deleteDiscoveryMatcher,
  discoveryActions,
  discoveryInitialState,
  getDiscoveryOutcome,
  hasDiscoveryEnded,
  isDiscoveryInProgress,
  prepareDiscoveryReducer,
  selectDiscoveryByDevicePath,
  selectDiscoveryForSelectedDevice,
  selectDiscoveryStartTimestampForSelectedDevice,
  selectHasRunningDiscovery,
  selectIsCreatingNewPassphraseWallet,
  selectIsDiscoveryStatusConfirmEmptyPassphrase,
  startDiscovery,
  updateDiscoveryMatcher,
} from './discovery/discoverySlice';
export {
  FIAT_RATES_MODULE_PREFIX,
  type RateOutcome,
  type RateType,
  updateFiatRatesThunk,
} from './rates/fetchRates';
export {
  type FiatState,
  fiatRatesInitialState,
  fiatRatesReducer,
  MAX_AGE,
  selectCurrentFiatRateByKey,
  selectCurrentFiatRates,
  selectFiatRatesByFiatRateKey,
  selectTickersToBeUpdated,
} from './rates/fiatRatesSlice';
export {
  periodicFetchFiatRatesThunk,
  prepareFiatRatesMiddleware,
  REFETCH_INTERVAL,
} from './rates/ratesRefresh';
export {
  selectIsTokenFiatRateAllowed,
  selectIsTokenFiatRateDisallowed,
  selectTickerFromAccounts,
} from './rates/tickers';
export {
  selectAddressDisplayType,
  selectAreSatsAmountUnit,
  selectBaseCurrency,
  selectBitcoinAmountUnit,
  selectEnabledNetworks,
  selectHomeAssetsTableGrouping,
  selectIsAmountInSats,
  selectIsAnyNetworkEnabled,
  selectIsBaseCurrencyInSats,
  selectIsDeviceAutoEjectEnabled,
  selectIsMevProtectionEnabled,
  selectIsNetworkReserveEnabled,
} from './settings/walletSettingsSelectors';
export {
  changeCoinVisibilityEvent,
  changeNetworks,
  closeHomeAssetTableFeedback,
  closeHomeAssetTableNewBanner,
  type HomeAssetsTableGrouping,
  prepareWalletSettingsReducer,
  type SuspiciousTransactionsFilter,
  setAddressDisplayType,
  setAreHomeAssetSmallBalancesShown,
  setAutoEject,
  setBaseCurrency,
  setBitcoinAmountUnits,
  setHomeAssetsTableGrouping,
  setMevProtection,
  setNetworkReserve,
  setSuspiciousTransactionsFilter,
  WALLET_SETTINGS,
  type WalletSettings,
  walletSettingsInitialState,
} from './settings/walletSettingsSlice';
export {
  isCardanoStakedWithDiraVedividi,
  isCardanoStakingActive,
  isSupportedAdaStakingNetworkSymbol,
  selectFirstCardanoAccountStakedWithDiraVedividi,
} from './staking/cardanoStaking';
export {
  DefinitionType,
  fetchRankedTokenDefinitions,
  fetchTokenDefinitions,
  filterKnownTokens,
  getSupportedDefinitionTypes,
  isTokenDefinitionKnown,
  type RankedToken,
  TOKEN_DEFINITIONS_PREFIX_URL,
  TOKEN_DEFINITIONS_SUFFIX_URL,
  type TokenDefinitionsData,
  TokenStructureType,
} from './tokens/definitions';
export {
  initTokenDefinitionsThunk,
  periodicCheckTokenDefinitionsThunk,
  prepareTokenDefinitionsMiddleware,
} from './tokens/tokenDefinitionsCommands';
export {
  getSimpleCoinDefinitionsByNetwork,
  getTokenDefinitionThunk,
  selectAreCoinDefinitionsLoaded,
  selectCoinDefinition,
  selectCoinDefinitions,
  selectFilterKnownTokens,
  selectIsSpecificCoinDefinitionKnown,
  selectNetworkTokenDefinitions,
  selectNftDefinitions,
  selectTokenDefinitions,
  TOKEN_DEFINITIONS_PREFIX,
  type TokenDefinition,
  type TokenDefinitions,
  type TokenDefinitionsState,
  TokenManagementAction,
  tokenDefinitionsActions,
  tokenDefinitionsReducer,
} from './tokens/tokenDefinitionsSlice';
