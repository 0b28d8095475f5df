// These parts follow trades at their providers, and know what their words mean.
export { refreshTrades, TradesWatcher } from './TradesWatcher';
export {
  getBuyTradeProgress,
  getExchangeTradeProgress,
  getSafeLink,
  getSellTradeProgress,
  getStepState,
  getTradeProgress,
  getTradeStatusStep,
  getTradeStatusUrl,
  type TradeProgressStage,
  type TradeStatusStep,
  type TradeStepState,
} from './tradeStatus';
export { useOfferEnd } from './useOfferEnd';
export { useReloadTimer } from './useReloadTimer';
export { useTransactionStateChangeAnalyticsReporting } from './useTransactionStateChangeAnalyticsReporting';
export { useWatchAllTrades } from './useWatchAllTrades';
export { useWatchTrade } from './useWatchTrade';
