export { analytics, injectNativeAnalytics } from './analytics';
export { disableAnalyticsThunk, enableAnalyticsThunk, initAnalyticsThunk } from './commands';
export * as events from './events';
