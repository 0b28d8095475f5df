// Trades that were made, and their export.
export { TradeHistoryListItem } from './TradeHistoryListItem';
export { TradingHistory } from './TradingHistory';
export { TradingHistoryExportButton } from './TradingHistoryExportButton';
export { TradingHistoryScreen } from './TradingHistoryScreen';
