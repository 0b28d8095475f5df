// The door without screens: what the app needs of payments before any of them is shown.
export { signAndPushEvmCancelTransactionThunk } from './commands/cancelEthereum';
export {
  cleanupSendFormThunk,
  removeSendFormDraftsSupportingAmountUnitThunk,
} from './commands/drafts';
export { sendFormMiddleware } from './commands/sendFormMiddleware';
export { sendTransactionThunk } from './commands/sendTransaction';
export { signTransactionNativeThunk } from './commands/signTransaction';
export { askAboutEarlierPayment } from './review/askAboutEarlierPayment';
