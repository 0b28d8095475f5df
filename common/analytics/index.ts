export { QueuedAnalytics } from './client';
export {
  ACTION_PREFIX,
  type AnalyticsState,
  analyticsActions,
  disableAnalytics,
  prepareAnalyticsReducer,
  selectAnalytics,
  selectAnalyticsInstanceId,
  selectAnalyticsSessionId,
  selectHasUserAllowedTracking,
  selectIsAnalyticsEnabled,
} from './consentSlice';
export {
  count,
  defineEvent,
  flag,
  oneOf,
  optional,
  orNull,
  text,
  texts,
  version,
} from './definitions';
export { validateAnalyticsEventName } from './eventName';
export * from './events';
export { type AnalyticsEvent, getTrackingRandomId } from './report';
