export {
  buildDefaultFormState,
  calculateCustomFeeLevelThunk,
  calculateFeeLevelsMaxAmountThunk,
  toCustomFeeLevel,
} from './customFeeLevel';
export { getFeeLimitInCoins, getFeeOnDevice } from './FeeAmount';
export { type ChosenFee, FeeSelectionSheet } from './FeeSelectionSheet';
export { FeeSelector } from './FeeSelector';
export { FeeSummaryCard, FeeSummaryRow } from './FeeSummaryCard';
export { FeesContent } from './FeesContent';
export { feesFormValidationSchema } from './feesFormSchema';
export { CustomFeeLabel, FeeDescriptionTranslation, FeeLabelTranslation } from './feeTexts';
export {
  type CustomFeeValues,
  estimateFee,
  type FeesFormValues,
  getFeeDecimals,
  getFeeSelectorFormValues,
  getFeeValue,
  getReferenceFeeLevel,
  getTransactionReviewNetworkOptions,
  hasNewCustomFee,
  isPrecomposedTransactionError,
} from './feeValues';
export { TronFeeInfoButton, TronFeeValue } from './tronFees';
export type { GetCustomFeeLevel } from './useCustomFee';
export { useMaxSpendableAmount } from './useMaxSpendableAmount';
