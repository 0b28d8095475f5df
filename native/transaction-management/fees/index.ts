export {
  buildDefaultFormState,
  calculateFeeLevelsMaxAmountThunk,
  toCustomFeeLevel,
} from './customFeeLevel';
export { getFeeLimitInCoins, getFeeOnDevice } from './FeeAmount';
export { type ChosenFee, FeeSelectionSheet } from './FeeSelectionSheet';
export { FeeSelector } from './FeeSelector';
export { FeeSummaryCard } from './FeeSummaryCard';
export { FeesContent } from './FeesContent';
export { type CustomFeeValues, estimateFee, getTransactionReviewNetworkOptions } from './feeValues';
export { TronFeeInfoButton, TronFeeValue } from './tronFees';
export type { GetCustomFeeLevel } from './useCustomFee';
