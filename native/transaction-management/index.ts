export { getFeeAvailability } from './feeAvailability';
export {
  buildDefaultFormState,
  type ChosenFee,
  CustomFeeLabel,
  type CustomFeeValues,
  calculateCustomFeeLevelThunk,
  calculateFeeLevelsMaxAmountThunk,
  estimateFee,
  FeeDescriptionTranslation,
  FeeLabelTranslation,
  FeeSelectionSheet,
  FeeSelector,
  FeeSummaryCard,
  FeeSummaryRow,
  FeesContent,
  type FeesFormValues,
  feesFormValidationSchema,
  type GetCustomFeeLevel,
  getFeeDecimals,
  getFeeSelectorFormValues,
  getFeeValue,
  getReferenceFeeLevel,
  getTransactionReviewNetworkOptions,
  hasNewCustomFee,
  isPrecomposedTransactionError,
  TronFeeInfoButton,
  TronFeeValue,
  toCustomFeeLevel,
  useMaxSpendableAmount,
} from './fees';
export {
  useOutputsReviewBackInterceptor,
  useShowReviewCancellationAlert,
  useTransactionReviewBackInterceptor,
} from './guards/cancellationAlert';
export {
  useNavigationRemoveInterceptorAlert,
  useShowStayOnScreenAlert,
} from './guards/stayOnScreenAlert';
export { type TxValidityFlow, useTxValidityTimer } from './guards/useTxValidityTimer';
export { useWaitForButtonRequest } from './guards/useWaitForButtonRequest';
export { NetworkReserveBanner, useIsNetworkReserveBannerVisible } from './NetworkReserveBanner';
export { DeviceDisplay } from './review/DeviceDisplay';
export {
  isNonCardanoNetworkWithTokens,
  TransactionReviewCardanoTokenDetails,
  TransactionReviewOutputHexData,
  TransactionReviewOutputItemContent,
  TransactionReviewOutputItemRow,
  TransactionReviewOutputItemValues,
} from './review/outputContents';
export { ReviewedSubject } from './review/ReviewedSubject';
export {
  markReviewOutputs,
  selectIsDestinationTagOutputConfirmed,
  selectIsReceiveAddressOutputConfirmed,
  selectIsTransactionReviewInProgress,
  selectReviewOutputs,
  selectSendFormReviewButtonRequestsCount,
} from './review/reviewProgress';
export { SignedDataReview, SignedMessageReview } from './review/signedContents';
export { TransactionReviewFooter } from './review/TransactionReviewFooter';
export { TransactionReviewOutputCard } from './review/TransactionReviewOutputCard';
export {
  TransactionReviewOutputItem,
  TransactionReviewOutputsList,
} from './review/TransactionReviewOutputsList';
export { TransactionReviewScreen, TransactionReviewSpacer } from './review/TransactionReviewScreen';
export { TxValidityTimer } from './review/TxValidityTimer';
export { transactionReviewOutputsToTokenMetadataSources } from './review/tokenMetadataSources';
export { LIST_VERTICAL_SPACING, useActiveStepOffset } from './review/useActiveStepOffset';
export {
  addTransactionLabelingThunk,
  getOutputLabels,
  prepareSendFormReducer,
  selectFeeLevels,
  sendFormInitialState,
  transactionManagementActions,
} from './state';
export { useFeesFetching } from './useFeesFetching';
export { useSubscribeForSolanaBlockUpdates } from './useSubscribeForSolanaBlockUpdates';
export { useTransactionDetails } from './useTransactionDetails';
