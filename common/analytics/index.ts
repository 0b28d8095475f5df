export { QueuedAnalytics } from './client';
export {
  ACTION_PREFIX,
  type AnalyticsState,
  analyticsActions,
  analyticsInitialState,
  disableAnalytics,
  prepareAnalyticsReducer,
  selectAnalytics,
  selectAnalyticsInstanceId,
  selectAnalyticsSessionId,
  selectCustomAnalyticsUrl,
  selectHasUserAllowedTracking,
  selectIsAnalyticsConfirmed,
  selectIsAnalyticsEnabled,
  selectLoggerEnabled,
} from './consentSlice';
export {
  type AnalyticsEventDefinition,
  type AttributeDefinition,
  type AttributeValue,
  count,
  defineEvent,
  type EventName,
  flag,
  oneOf,
  optional,
  orNull,
  type PayloadOf,
  text,
  texts,
  version,
} from './definitions';
export { ANALYTICS_ALLOWED_DOMAINS, validateAnalyticsEventName } from './eventName';
export * from './events';
export {
  type AnalyticsEvent,
  encodeDataToQueryString,
  getRandomId,
  getTrackingRandomId,
  getUrl,
  reportEvent,
} from './report';
