export {
  buildDefaultFormState,
  type CustomFeeValues,
  calculateFeeLevelsMaxAmountThunk,
  FeeSelector,
  FeesContent,
  type GetCustomFeeLevel,
  TronFeeInfoButton,
  TronFeeValue,
  toCustomFeeLevel,
} from './fees';
export { LOST_ANSWER, selectHasReviewedArrived } from './guards/arrival';
export { useOutputsReviewBackInterceptor } from './guards/cancellationAlert';
export { selectReviewOffer, useReviewOffer } from './guards/reviewOffer';
export { useGiveUpWithScreen, useSigningPhase } from './guards/sendAtOnce';
export { useTxValidityTimer } from './guards/useTxValidityTimer';
export { useWaitForButtonRequest } from './guards/useWaitForButtonRequest';
export { NetworkReserveBanner, useIsNetworkReserveBannerVisible } from './NetworkReserveBanner';
export { DeviceDisplay } from './review/DeviceDisplay';
export { TransactionReviewOutputItemContent } from './review/outputContents';
export {
  selectIsDestinationTagOutputConfirmed,
  selectIsReceiveAddressOutputConfirmed,
  selectReviewOutputs,
  selectSendFormReviewButtonRequestsCount,
} from './review/reviewProgress';
export { SignedDataReview, SignedMessageReview } from './review/signedContents';
export { TransactionReviewOutputCard } from './review/TransactionReviewOutputCard';
export { TransactionReviewScreen, TransactionReviewSpacer } from './review/TransactionReviewScreen';
export { selectFeeLevels, transactionManagementActions } from './state';
export { useFeesFetching } from './useFeesFetching';
export { useTransactionDetails } from './useTransactionDetails';
