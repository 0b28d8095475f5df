// These screens show the trades that were made, and export them.
export { TradeHistoryListItem } from './TradeHistoryListItem';
export { TradingHistory } from './TradingHistory';
export { TradingHistoryExportButton } from './TradingHistoryExportButton';
export { TradingHistoryScreen } from './TradingHistoryScreen';
