export { ChartTooltip, type TooltipPlace } from './chart/ChartTooltip';
export {
  type GraphExtreme,
  type GraphExtremes,
  GraphExtremesProvider,
  getGraphExtremes,
  useGraphExtremes,
} from './chart/extremes';
export { LineChart } from './chart/LineChart';
export { Graph, triggerHaptics } from './Graph';
export {
  GraphBaseCurrencyBalance,
  GraphDateFormatter,
  PriceChangeIndicator,
} from './GraphBaseCurrencyBalance';
export {
  accountDetailGraphAtoms,
  createGraphAtoms,
  type GraphAtoms,
  portfolioGraphAtoms,
  useGraphGestureHandlers,
} from './graphAtoms';
export {
  type GraphInstanceId,
  getAccountGraphInstanceId,
  getPortfolioGraphInstanceId,
  isPortfolioGraphInstanceId,
  PORTFOLIO_GRAPH_INSTANCE_ID,
} from './graphIds';
export {
  type GraphSliceState,
  type GraphState,
  graphPersistTransform,
  graphReducer,
  selectAccountGraphTimeframe,
  selectGraphError,
  selectIsGraphLoading,
  selectPortfolioGraphError,
  selectPortfolioGraphIsLoading,
  selectPortfolioGraphTimeframe,
  setAccountGraphTimeframe,
  setPortfolioGraphTimeframe,
  type TimeframeHours,
} from './graphSlice';
export type {
  GraphAccountItem,
  GraphMovementEvent,
  GraphPoint,
  GraphTimeFrame,
} from './graphTypes';
export { isIgnoredBalanceHistoryAccount } from './history/networks';
export { type GraphSource, RefetchGraphThunkStatus, useGraph } from './refetchGraph';
export { TimeSwitch } from './TimeSwitch';
export { timeSwitchItems } from './timeSwitchItems';
