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
export { reportSecurityCheck } from './securityCheck';
export {
  beforeSendPerformanceTransaction,
  captureStartupPerformanceReport,
  getSentryPerformanceEnabledOnAppStart,
  markStartupJsBundleEvaluated,
  reportStartupAppLoaded,
  type StartupPerformanceReport,
  sanitizeNavigationPerformanceTransaction,
  sanitizeStartupPerformanceTransaction,
  setPerformanceReportAllowed,
  setSentryPerformanceEnabledOnAppStart,
} from './startup';
