export { ChartTooltip, type TooltipPlace } from './chart/ChartTooltip';
export { getFractionDigits } from './chart/extremeLabels';
export { GraphExtremesProvider } from './chart/extremes';
export { LineChart } from './chart/LineChart';
export { Graph } from './Graph';
export { GraphBaseCurrencyBalance, PriceChangeIndicator } from './GraphBaseCurrencyBalance';
export {
  accountDetailGraphAtoms,
  portfolioGraphAtoms,
  useGraphGestureHandlers,
} from './graphAtoms';
export { getAccountGraphInstanceId, getPortfolioGraphInstanceId } from './graphIds';
export {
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
export type { GraphAccountItem, GraphMovementEvent, GraphPoint } from './graphTypes';
export { isIgnoredBalanceHistoryAccount } from './history/networks';
export { useGraph } from './refetchGraph';
export { TimeSwitch, TimeSwitchItem } from './TimeSwitch';
export { timeSwitchItems } from './timeSwitchItems';
