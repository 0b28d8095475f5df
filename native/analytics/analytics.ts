import { getVeltoVersion } from '@korvel/env-utils';
import { QueuedAnalytics } from '@velto-common/analytics';
import type { Services } from '@velto-common/redux-utils';

declare module '@velto-common/redux-utils' {
  interface Services {
    analytics: QueuedAnalytics;
  }
}

/** The app's one client: report at any time, it alone decides what is sent. */
export const analytics = new QueuedAnalytics({ version: getVeltoVersion(), app: 'velto' });

export const injectNativeAnalytics = (services: Services) => ({ analytics: services.analytics });
