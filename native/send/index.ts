export { SendStackNavigator } from './SendStackNavigator';
export {
  cleanupSendFormThunk,
  removeSendFormDraftsSupportingAmountUnitThunk,
  sendFormMiddleware,
  sendTransactionThunk,
  signAndPushEvmCancelTransactionThunk,
  signTransactionNativeThunk,
} from './signing';
