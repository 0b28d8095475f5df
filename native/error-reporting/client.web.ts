export {
  captureException,
  type Event,
  init,
  type Scope,
  setUser,
  startInactiveSpan,
  withScope,
} from '@sentry/browser';
