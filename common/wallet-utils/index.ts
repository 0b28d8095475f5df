export {
  compareAccountsByCoin,
  createAccountKey,
  findAccountDevice,
  findAccountsByAddress,
  findAccountsByNetwork,
  getAccountAddresses,
  getAccountIdentity,
  getDirectRpcHistoryState,
  hasNetworkFeatures,
  isAccountFailed,
  isAddressBasedNetwork,
  isDirectRpcBackendType,
  isEvmNetwork,
  isKorvelConnectBackendType,
  parseAccountKey,
  tryGetAccountIdentity,
} from './accounts';
export { getAvailableAccountTypes, substituteBip43Path } from './accountTypes';
export {
  enhanceAddresses,
  enhanceTokens,
  getAccountSpecific,
  getHistoryMark,
  type HistoryMark,
  shouldUppercaseTokenSymbol,
} from './accountUpdates';
export { toChecksumAddress } from './addresses';
export {
  asAmountSubunit,
  asAmountUnit,
  convertAmountSubunitsToUnits,
  convertAmountUnitsToSubunits,
  formatNetworkAmount,
  localizePercentage,
  networkAmountToSmallestUnit,
  subunitsToUnits,
  toPlainText,
  toTokenAddress,
  unitsToSubunits,
} from './amounts';
export {
  getAddressParameters,
  getDerivationType,
  getNetworkId,
  getProtocolMagic,
  getStakingPath,
} from './cardano';
export { getCryptoId } from './cryptoIds';
export { getAddressForNetworkType, getPublicKeyForNetworkType } from './deviceCalls';
export { getErc20ApproveSpender } from './evmApprovals';
export {
  type EvmTransactionPurpose,
  getEvmTransactionPurpose,
  getEvmTransactionTextSignature,
  getNativeWrapTxKind,
  isEip1559,
  isEvmApprovalTx,
  isEvmApprovalTxByTextSignature,
  isEvmYieldTxByTextSignature,
} from './evmCalls';
export { getEthereumEstimateFeeParams, prepareEthereumTransaction } from './evmTransaction';
export { fromEther, fromGwei, fromHex, fromIntegerString, fromWei } from './evmUnits';
export { calculateTotalGasCost } from './fees';
export {
  asBaseCurrencyAmount,
  BASE_CURRENCY_ZERO,
  getAccountFiatBalance,
  getDecimalsForBaseCurrency,
  getFiatRateKey,
  getFiatRateKeyFromTicker,
  getHistoricRate,
  getTokenFiatBalance,
  isBaseCurrencyWithSats,
  parseBaseCurrencyToFormattedCrypto,
  parseCryptoToFormattedBaseCurrency,
  roundTimestampToNearestPastHour,
  toFiatCurrency,
} from './fiat';
export { isPositiveBalance, isZero } from './formatting';
export { ensureHexPrefix, sanitizeHex, strip } from './hex';
export { LANGUAGES, type Language } from './languages';
export { prepareNewAccountPayload } from './newAccount';
export { commonQueryKeys } from './queryKeys';
export {
  getAccountEverstakeStakingPool,
  getAccountTotalStakingBalance,
  getApyPercent,
  getEthAccountTotalStakingBalance,
  getSolAccountTotalStakingBalance,
  getTronAccountTotalStakingBalance,
  getTronStakingInfo,
  isApyAvailable,
  isStakingSymbol,
  sunToTrx,
} from './staking';
export {
  findToken,
  getContractAddressForNetworkSymbol,
  getErc4626Contracts,
  getMovedAmount,
  hasAccountOrTokenSpendableBalance,
  isErc4626,
  isNftToken,
  isNftTokenTransfer,
} from './tokens';
export {
  type EvmPendingTxStatus,
  findTrackedEvmTransaction,
  getEvmPendingTxStatus,
} from './trackedTransactions';
export {
  enhanceTransaction,
  findChainedTransactions,
  findTransactions,
  getRbfParams,
  getTargetAmount,
  getTargetAmountRaw,
  getTxOperation,
  getTxsPerPage,
  isPending,
  isSignedByAccount,
  isTxFeePaid,
  sumTransactions,
} from './transactions';
export { computeBandwidthFeeLevel } from './tron';
export { getUtxoOutpoint } from './utxo';
export { isDecimalsValid, isInteger } from './validation';
