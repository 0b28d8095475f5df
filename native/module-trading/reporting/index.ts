export {
  type ExchangeIssueName,
  type FlowAction,
  type ReportStep,
  useBuyAnalyticReportCallback,
  useBuyAnalyticsStepReport,
  useExchangeAnalyticReportCallback,
  useExchangeAnalyticsStepReport,
  useExchangeIssueAnalyticReportCallback,
  useSellAnalyticReportCallback,
  useTradingAnalyticReportCallback,
} from './useTradingReports';
