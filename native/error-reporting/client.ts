// What both client libraries offer alike; the browser's own is in client.web.ts.
export {
  captureException,
  type Event,
  init,
  type Scope,
  setUser,
  startInactiveSpan,
  withScope,
} from '@sentry/react-native';
