export { ErrorBoundary } from './ErrorBoundary';
export {
  allowSentryReport,
  captureException,
  captureSentryException,
  initSentry,
  registerSentryNavigationContainer,
  setSentryUser,
} from './errorReporting';
export { setPerformanceReportAllowed, setSentryPerformanceEnabledOnAppStart } from './performance';
export { ScreenPerformanceRoot, useIsHomeScreenReady } from './screenPerformance';
export { reportSecurityCheck } from './securityCheck';
export { markStartupJsBundleEvaluated, reportStartupAppLoaded } from './startup';
