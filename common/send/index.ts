export { selectAccountDevice } from './accountDevice';
export { cancelSignSendFormTransactionThunk, selectIsSigningWanted } from './cancelSigning';
export type { ComposeArguments, SendFailure, SignArguments, SignedPayload } from './commands';
export { composeSendFormTransactionFeeLevelsThunk } from './composeFeeLevels';
export {
  ADDRESS_MAX_LENGTH,
  AMOUNT_MAX_LENGTH,
  OP_RETURN_MAX_LENGTH,
  PAYMENT_REQUEST_BUTTON_NAMES,
  SEND_MODULE_PREFIX,
} from './constants';
export {
  createRbfEnhancedTransaction,
  enhancePrecomposedTransactionThunk,
} from './enhanceTransaction';
export {
  calculate as calculateEthereumFeeLevel,
  ethereumGetCurrentNonceThunk,
  getEthereumRbfFeeInfo,
  resolveEthereumNonce,
  selectSpendableAccount,
} from './evm';
export {
  FORM_DRAFT,
  type FormDrafts,
  formDraftActions,
  formDraftInitialState,
  formDraftReducer,
  formDraftSlice,
  selectDeepCopyOfFormDraft,
  selectFormDraft,
  selectFormDraftKeys,
  useFormDraft,
} from './formDrafts';
export { isFinalPrecomposedTransaction, isUserCancelledSignErrorCode } from './outcomes';
export {
  addFakePendingCardanoTxThunk,
  addFakePendingEvmTxThunk,
  addFakePendingSolanaSendTxThunk,
  addFakePendingSolanaStakeTxThunk,
  addFakePendingStellarTxThunk,
  addFakePendingTronSendTxThunk,
  addFakePendingTronTxThunk,
  addFakePendingTxThunk,
  buildFakePendingEvmTx,
  replaceTransactionThunk,
} from './pending';
export { addFakePendingSendTxThunk } from './pendingTransaction';
export { type PushResult, pushAgainThunk, pushSendFormTransactionThunk } from './pushTransaction';
export {
  type ComposedEvmCancel,
  calculateBaseFee,
  composeCancelTransactionThunk,
  composeEthereumCancelTransactionThunk,
  getRelayFee,
  isComposeCancelTransactionAccount,
} from './replacing';
export {
  selectIsSigningHandedOver,
  selectPrecomposedSendForm,
  selectResolvedEthereumNonce,
  selectSendFormAccountKey,
  selectSendFormDraftByKey,
  selectSendFormDraftOutputsByAccountKey,
  selectSendPrecomposedTx,
  selectSendSerializedTx,
  selectSendSignedTx,
  selectSigning,
  selectSigningRewards,
  selectSigningVaultName,
  selectUnsettledSignings,
} from './selectors';
export {
  dispose,
  type SendDraftReference,
  type SigningDetails,
  sendFormActions,
} from './sendFormActions';
export {
  prepareSendFormReducer,
  type SendFormState,
  type SendState,
  sendFormInitialState,
} from './sendFormReducer';
export type {
  Signature,
  SignedAsset,
  SignedReward,
  Signing,
  SigningFlow,
  SigningLimit,
  SigningPlace,
  SigningRequest,
  SigningSubject,
  UnsettledSigning,
} from './signing';
export { signTransactionThunk } from './signTransaction';
export { getIsTokenKnown } from './tokenKnowledge';
export { checkEarlierPaymentsThunk, type EarlierPayment } from './unsettled/checkEarlier';
export { selectStoredUnsettled } from './unsettled/storedTraces';
