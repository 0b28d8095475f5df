// These screens show one trade that was made.
export { TradingDetailFeedback } from './afterTrade';
export { TradingHistoryDetail } from './TradingHistoryDetail';
export {
  TradingHistoryDetailCompactHeader,
  TradingHistoryDetailHeader,
} from './TradingHistoryDetailHeader';
export { TradingHistoryDetailScreen } from './TradingHistoryDetailScreen';
