export { ExchangeForm } from './ExchangeForm';
export { TradingConfirmingScreen } from './TradingConfirmingScreen';
export {
  TradingExchangeApprovalScreen,
  TradingExchangeRevokeScreen,
} from './TradingExchangeApprovalScreen';
export { TradingExchangePreviewScreen } from './TradingExchangePreviewScreen';
