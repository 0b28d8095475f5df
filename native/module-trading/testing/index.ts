// The commands behind the screens, for lives without any.
export { composeTradingTransactionThunk } from '../transaction/composeTrade';
export {
  pushTradingTransactionThunk,
  signAndPushTradingTransactionThunk,
} from '../transaction/signTrade';
