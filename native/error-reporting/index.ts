export { ErrorBoundary } from './ErrorBoundary';
export {
  allowSentryReport,
  captureException,
  captureSentryException,
  ignoreErrors,
  ignoreErrorsCommon,
  initSentry,
  registerSentryNavigationContainer,
  setSentryUser,
  withSentryScope,
} from './errorReporting';
export {
  beforeSendPerformanceTransaction,
  getSentryPerformanceEnabledOnAppStart,
  type StartupPerformanceReport,
  sanitizeNavigationPerformanceTransaction,
  sanitizeStartupPerformanceTransaction,
  setPerformanceReportAllowed,
  setSentryPerformanceEnabledOnAppStart,
} from './performance';
export {
  PERFORMANCE_LOG_PREFIX,
  ScreenPerformanceRoot,
  useIsAccountsScreenReady,
  useIsHomeScreenReady,
  useIsReceiveScreenReady,
} from './screenPerformance';
export { reportSecurityCheck } from './securityCheck';
export {
  captureStartupPerformanceReport,
  markStartupJsBundleEvaluated,
  reportStartupAppLoaded,
} from './startup';
