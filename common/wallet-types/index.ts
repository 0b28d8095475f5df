export type { AccountAddresses } from '@korvel/blockchain-link-types';
export type {
  Account,
  AccountBackendType,
  AccountHistory,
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
  CardanoTokenBundle,
  ComposeContext,
  ComposeOutput,
  CurrencyOption,
  ExcludedUtxos,
  FinalTransaction,
  FormOption,
  FormOutput,
  FormState,
  OpReturnOutput,
  PaymentOutput,
  PrecomposedInput,
  PrecomposedLevels,
  PrecomposedOutput,
  PrecomposedTransaction,
  PrecomposedTransactionError,
  PrecomposedTransactionFinal,
  PrecomposedTransactionFinalCardano,
  PrecomposedTransactionNonFinal,
  Replacement,
  SendFormError,
  SendFormErrorCode,
  SerializedTx,
  StakeType,
  UtxoSorting,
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
