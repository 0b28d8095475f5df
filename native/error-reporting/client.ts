// What both client libraries offer alike; the browser's own is in client.web.ts.
import { init as initClient, type ReactNativeOptions } from '@sentry/react-native';

export {
  captureException,
  type Event,
  type Scope,
  setUser,
  startInactiveSpan,
  withScope,
} from '@sentry/react-native';

/**
 * Its native half would report crashes by itself, past the user's consent, and its tracing would add
 * the same mark to the requests to every backend.
 */
export const init = (options: ReactNativeOptions): void =>
  initClient({
    ...options,
    enableNative: false,
    enableAutoPerformanceTracing: false,
    enableStallTracking: false,
  });
