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
} from './accounts/accounts';
export { getAvailableAccountTypes, substituteBip43Path } from './accounts/accountTypes';
export { toChecksumAddress } from './accounts/addresses';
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
} from './amounts/amounts';
export { isPositiveBalance, isZero } from './amounts/balances';
export { isDecimalsValid, isInteger } from './amounts/validation';
export {
  enhanceTokens,
  getAccountSpecific,
  getHistoryMark,
  type HistoryMark,
  shouldUppercaseTokenSymbol,
} from './backendAnswers/accountUpdates';
export {
  enhanceTransaction,
  getRbfParams,
  getTxsPerPage,
} from './backendAnswers/transactionUpdates';
export {
  getAddressParameters,
  getDerivationType,
  getNetworkId,
  getProtocolMagic,
  getStakingPath,
} from './deviceCalls/cardano';
export { getAddressForNetworkType, getPublicKeyForNetworkType } from './deviceCalls/deviceCalls';
export { prepareNewAccountPayload } from './deviceCalls/newAccount';
export {
  type EvmTransactionPurpose,
  getErc20ApproveSpender,
  getEvmTransactionPurpose,
  getEvmTransactionTextSignature,
  getNativeWrapTxKind,
  getWrappedNativeTxTarget,
  isEip1559,
  isEvmApprovalTx,
  isEvmApprovalTxByTextSignature,
  isEvmYieldTxByTextSignature,
} from './evm/calls';
export { ensureHexPrefix, sanitizeHex, strip } from './evm/hex';
export { getEthereumEstimateFeeParams, prepareEthereumTransaction } from './evm/transaction';
export {
  calculateTotalGasCost,
  fromEther,
  fromGwei,
  fromHex,
  fromIntegerString,
  fromWei,
} from './evm/units';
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
} from './fiat/fiat';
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
} from './staking/staking';
export { getCryptoId } from './tokens/cryptoIds';
export {
  findToken,
  getContractAddressForNetworkSymbol,
  getErc4626Contracts,
  getMovedAmount,
  hasAccountOrTokenSpendableBalance,
  isErc4626,
  isNftToken,
  isNftTokenTransfer,
} from './tokens/tokens';
export {
  findChainedTransactions,
  findTransactions,
  getTargetAmount,
  getTargetAmountRaw,
  getTxOperation,
  getUtxoOutpoint,
  isPending,
  isSignedByAccount,
  isTxFeePaid,
  sumTransactions,
} from './transactions/transactions';
export { computeBandwidthFeeLevel } from './transactions/tronBandwidth';
