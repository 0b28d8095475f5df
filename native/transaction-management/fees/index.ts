export {
  buildDefaultFormState,
  calculateFeeLevelsMaxAmountThunk,
  toCustomFeeLevel,
} from './customFeeLevel';
export { getFeeLimitInCoins, getFeeOnDevice } from './FeeAmount';
export { FeeSelector } from './FeeSelector';
export { FeesContent } from './FeesContent';
export { type CustomFeeValues, estimateFee, getTransactionReviewNetworkOptions } from './feeValues';
export { TronFeeInfoButton, TronFeeValue } from './tronFees';
export type { GetCustomFeeLevel } from './useCustomFee';
