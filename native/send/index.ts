export { SendStackNavigator } from './SendStackNavigator';
export {
  cleanupSendFormThunk,
  removeSendFormDraftsSupportingAmountUnitThunk,
  sendFormMiddleware,
  sendTransactionThunk,
  signTransactionNativeThunk,
} from './signing';
