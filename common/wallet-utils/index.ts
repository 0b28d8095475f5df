export {
  accountSearchFn,
  compareAccountsByCoin,
  createAccountKey,
  findAccountDevice,
  findAccountsByAddress,
  findAccountsByDescriptor,
  findAccountsByNetwork,
  findTransactionSenderAccount,
  getAccountAddresses,
  getAccountIdentity,
  getAccountsWithSomeTransactionHistory,
  getDirectRpcHistoryState,
  getHistoryCoveredSince,
  getOlderHistoryFrom,
  hasNetworkFeatures,
  isAccountDiscoverable,
  isAccountFailed,
  isAddressBasedNetwork,
  isDirectRpcBackendType,
  isEvmNetwork,
  isKorvelConnectBackendType,
  isTestnet,
  parseAccountKey,
  sortByCoin,
  tryGetAccountIdentity,
} from './accounts';
export {
  getAccountIndexOffset,
  getAccountTypeDesc,
  getAccountTypeName,
  getAccountTypeTech,
  getAccountTypeUrl,
  getAvailableAccountTypes,
  getBip43Type,
  substituteBip43Path,
} from './accountTypes';
export {
  enhanceAddresses,
  enhanceTokens,
  getAccountSpecific,
  getHistoryMark,
  type HistoryMark,
  haveTokenBalancesChanged,
  isAccountOutdated,
  shouldUppercaseTokenSymbol,
} from './accountUpdates';
export {
  type AddressCorrection,
  autocorrectAddress,
  checkIsAddressNotUsedNotChecksummed,
  getFirstFreshAddress,
  getFreshAddresses,
  getReceiveAddressForFlowEntry,
  getReceiveAddressToAdd,
  hasBitcoinCashAddressPrefix,
  isAddressDeprecated,
  isBech32AddressUppercase,
  isBitcoinCashAddressUppercase,
  isProgramDerivedAccount,
  isTaprootAddress,
  toChecksumAddress,
} from './addresses';
export {
  AMOUNT_UNIT_ZERO,
  asAmountSubunit,
  asAmountUnit,
  convertAmountSubunitsToUnits,
  convertAmountUnitsToSubunits,
  formatNetworkAmount,
  localizePercentage,
  networkAmountToSmallestUnit,
  roundToNonZeroFractionDigits,
  subunitsToUnits,
  toPlainText,
  toTokenAddress,
  toTokenSymbol,
  unitsToSubunits,
} from './amounts';
export { getMevProtectedTxData, getProviderTransactionValidityMs } from './broadcast';
export {
  getAddressParameters,
  getCardanoTokenSendMinAdaAmount,
  getDerivationType,
  getNetworkId,
  getProtocolMagic,
  getStakingPath,
  isCardanoTokenSendAdaInsufficient,
  isCardanoTx,
} from './cardano';
export {
  getClearSignedEvmTradingSwapCoverage,
  getClearSignedSwapAmounts,
  isClearSignedWrappedNativeTransaction,
  isExchangeTradingForm,
  type TradingForm,
} from './clearSigning';
export {
  getApprovalComposeOutput,
  getBitcoinComposeOutputs,
  getExternalComposeOutput,
  type ReplacedOutput,
  restoreOrigOutputsOrder,
} from './composeOutputs';
export { getCryptoId } from './cryptoIds';
export { parseTransactionDateKey, parseTransactionMonthKey } from './dates';
export {
  type DeviceRequest,
  getAddressForNetworkType,
  getDescriptorForNetworkType,
  getPublicKeyForNetworkType,
} from './deviceCalls';
export { getDeviceInternalModel } from './devices';
export {
  type AllowanceAction,
  type AllowanceLimitType,
  buildApprovalTransactionData,
  getAllowanceAction,
  getAllowanceAmountForLimit,
  getErc20ApproveSpender,
  isAllowanceUnlimited,
  tokenSupportsIncreasingAllowance,
} from './evmApprovals';
export {
  type EvmTextSignature,
  type EvmTransactionPurpose,
  getEvmTransactionPurpose,
  getEvmTransactionTextSignature,
  getNativeWrapTxKind,
  getPrecomposedTxWithAccountToken,
  getWrappedNativeTxTarget,
  isEip1559,
  isEvmApprovalTx,
  isEvmApprovalTxByTextSignature,
  isEvmYieldTxByTextSignature,
  isUnwrapNativeTx,
  isWrapNativeTx,
  isYieldVaultTx,
} from './evmCalls';
export {
  type EvmNonceInfo,
  getEvmNonceInfo,
  getEvmNonceInfoFromConfirmedNonce,
  getEvmPrivatePendingHint,
  getOwnEvmNonceSets,
  getTransactionWithLowestNonce,
} from './evmNonces';
export { getEthereumEstimateFeeParams, prepareEthereumTransaction } from './evmTransaction';
export { fromEther, fromGwei, fromHex, fromIntegerString, fromWei } from './evmUnits';
export {
  calculateChainedTransactionsFeeForRbf,
  calculateMax,
  calculateTotal,
  calculateTotalGasCost,
  getConvertedOrDefaultFeeInfo,
  getEffectiveGasPrice,
  getFeeRate,
  getFeeUnits,
  isCustomFeeBelowLowestLevel,
  replaceEthereumSpecific,
} from './fees';
export {
  asBaseCurrencyAmount,
  BASE_CURRENCY_ZERO,
  buildCurrencyLongOption,
  fromBaseCurrencyToCryptoUnit,
  getAccountFiatBalance,
  getDecimalsForBaseCurrency,
  getFiatRateKey,
  getFiatRateKeyFromTicker,
  getHistoricRate,
  getTokenFiatBalance,
  getTotalFiatBalance,
  isBaseCurrencyWithSats,
  parseBaseCurrencyToFormattedCrypto,
  parseCryptoToFormattedBaseCurrency,
  roundTimestampToNearestPastHour,
  satoshiAmountToBtc,
  toFiatCurrency,
} from './fiat';
export { formatCoinBalance, isPositiveBalance, isZero } from './formatting';
export {
  type FormDraftKey,
  getFormDraftKey,
  isFormDraftKeyPrefix,
  parseFormDraftKey,
} from './formDrafts';
export { ensureHexPrefix, sanitizeHex, strip } from './hex';
export { analyzeTransactions, hasTakenPlaceOf, isPastLimit, isUnmoved } from './history';
export { LANGUAGES, type Language, type Locale } from './languages';
export { datetimeToLocktime, parseUTCdatetime } from './locktime';
export { prepareNewAccountPayload } from './newAccount';
export {
  getPendingAccount,
  getUtxoFromSignedTransaction,
  isRbfBumpFeeTransaction,
  isRbfCancelTransaction,
} from './pendingAccount';
export {
  commonQueryKeys,
  desktopQueryKeys,
  SILENT_QUERY_META,
  tradingQueryKeys,
} from './queryKeys';
export { filterReceiveAccounts, isDebugOnlyAccountType } from './receiveAccounts';
export {
  type AmountValidationResult,
  getAmountValidationResult,
  getAreSatoshisUsed,
  getCryptoAmountWithReserve,
  getCryptoMaxAmountWithReserve,
  getNetworkReserve,
  isAmountWithinNetworkReserve,
} from './reserve';
export {
  constructTransactionReviewOutputs,
  constructTransactionReviewOutputsOptional,
} from './reviewOutputs';
export {
  getAccountEverstakeStakingPool,
  getAccountTotalStakingBalance,
  getApyBreakdown,
  getApyPercent,
  getEthAccountTotalStakingBalance,
  getSignatureByEthereumDataHex,
  getSolAccountTotalStakingBalance,
  getStakeType,
  getTronAccountTotalStakingBalance,
  getTronStakingInfo,
  isApyAvailable,
  isStakingNetworkType,
  isStakingSymbol,
  isUnstakeTx,
  secondsToDays,
  signatureToStakeTypeMap,
  sunToTrx,
} from './staking';
export {
  getStellarInactiveTokens,
  getStellarTrustlineMemo,
  getStellarTrustlineMemoFromMetadata,
  type InactiveStellarToken,
  lazyStellarTokenMetadata,
  resolveStellarContractId,
} from './stellarTokens';
export {
  findToken,
  getContractAddressForNetworkSymbol,
  getErc4626Contracts,
  getTokenExplorerUrl,
  groupTokensTransactionsByContractAddress,
  hasAccountOrTokenSpendableBalance,
  isErc4626,
  isNftMatchesSearch,
  isNftToken,
  isNftTokenTransfer,
  isTokenMatchesSearch,
  sortTokensByName,
} from './tokens';
export {
  type EvmPendingTxStatus,
  findTrackedEvmTransaction,
  getConfirmedEvmTransactionPurpose,
  getEvmPendingTxStatus,
  getPollIntervalMs,
  type TrackedTransaction,
} from './trackedTransactions';
export { createFetchTransactionsRates, type HistoricRate } from './transactionRates';
export {
  enhanceTransaction,
  findChainedTransactions,
  findTransactions,
  getCardanoStakingAmount,
  getMyInputsFromTransaction,
  getRbfParams,
  getTargetAmount,
  getTargetAmountRaw,
  getTxOperation,
  getTxsPerPage,
  isPending,
  isSignedByAccount,
  isSwapTransaction,
  isTxFeePaid,
  sumTransactions,
  sumTransactionsFiat,
} from './transactions';
export { computeBandwidthFeeLevel } from './tron';
export { getUnusedChangeAddress, getUtxoOutpoint, isSameUtxo } from './utxo';
export { findComposeErrors, isDecimalsValid, isHexValid, isInteger } from './validation';
