export { analytics, injectNativeAnalytics } from './analytics';
export { initAnalyticsThunk } from './commands';
export * as events from './events';
