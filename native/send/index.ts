export {
  cleanupSendFormThunk,
  removeSendFormDraftsSupportingAmountUnitThunk,
  sendFormMiddleware,
  sendTransactionThunk,
  signTransactionNativeThunk,
} from './signing';
