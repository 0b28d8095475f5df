export type {
  Account,
  AccountBackendType,
  AccountKey,
  AccountOf,
  AccountPayload,
  AccountSpecific,
  AccountToken,
} from './account';
export type {
  AmountInSubunits,
  AmountInUnits,
  BaseCurrencyAmount,
  Marked,
  TokenAddress,
  TokenSymbol,
} from './amounts';
export type { DeviceState, KorvelDevice, KorvelDeviceWithState, StaticSessionId } from './device';
export type { ConvertedFeeInfo, FeeLevel, FeeLevelLabel, NetworkFeeInfo } from './fees';
export type { FiatRate, FiatRateKey, FiatRates, HistoricFiatRates, Ticker } from './rates';
export type {
  ReviewOutputState,
  ReviewQuestion,
  TransactionReviewOutput,
} from './review';
export type {
  ComposeContext,
  ComposeOutput,
  CurrencyOption,
  ExcludedUtxos,
  FinalTransaction,
  FormOutput,
  FormState,
  PaymentOutput,
  PrecomposedInput,
  PrecomposedLevels,
  PrecomposedOutput,
  PrecomposedTransaction,
  PrecomposedTransactionError,
  PrecomposedTransactionFinal,
  SendFormError,
  SerializedTx,
  StakeType,
} from './send';
export type {
  AccountTransaction,
  ChainedTransactions,
  InternalTransfer,
  RbfParams,
  TokenTransfer,
  TransactionsByAccountKey,
  TransactionTarget,
} from './transaction';
