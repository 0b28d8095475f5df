import { getCommitHash, getVeltoVersion } from '@korvel/env-utils';
import { settings } from '@korvel/settings';
import { type CaptureOptions, setCaptureException } from '@korvel/utils';
import { getEnv } from '@velto-native/config';
import * as client from './client';
import { beforeSendPerformanceTransaction, getSentryPerformanceEnabledOnAppStart } from './startup';

/** Of no use to whoever reads the reports: they tell that the network was gone. */
export const ignoreErrorsCommon = ['Failed to fetch', 'Load failed', 'ResizeObserver loop'];
export const ignoreErrors = [...ignoreErrorsCommon, 'Websocket closed', 'Network request failed'];

type NavigationContainer = { getCurrentRoute: () => { name: string } | undefined };

let isReportAllowed = false;
let navigation: NavigationContainer | undefined;

/** Nothing is sent before the user's consent is known. */
export function allowSentryReport(isAllowed: boolean): void {
  isReportAllowed = isAllowed;
}

/** Reports tell the name of the screen on which the error came up; navigation itself is not traced. */
export function registerSentryNavigationContainer(container: NavigationContainer): void {
  navigation = container;
}

export const setSentryUser = (id: string): void => client.setUser({ id });

export const withSentryScope = (work: (scope: client.Scope) => void): void =>
  client.withScope(work);

export function captureSentryException(error: unknown, scope?: client.Scope): void {
  client.captureException(error, scope);
}

export function captureException(error: unknown, { tags, extra }: CaptureOptions = {}): void {
  client.captureException(error, { tags: tags as Record<string, string>, extra });
}

function beforeSend<E extends client.Event>(event: E): E | null {
  if (!isReportAllowed) return null;
  const route = navigation?.getCurrentRoute()?.name;
  return route ? { ...event, tags: { ...event.tags, route } } : event;
}

// These report by themselves, past `beforeSend`: sessions at the start, and what was dropped.
const WITHOUT_SESSIONS = { enableAutoSessionTracking: false, sendClientReports: false };

export function initSentry(): void {
  setCaptureException(captureException);
  client.init({
    ...WITHOUT_SESSIONS,
    dsn: settings.errorReportingDsn || undefined,
    enabled: settings.errorReportingDsn !== '',
    environment: getEnv(),
    release: `velto@${getVeltoVersion()}${getCommitHash() ? `+${getCommitHash()}` : ''}`,
    ignoreErrors,
    integrations: (defaults) => defaults.filter(({ name }) => name !== 'BrowserSession'),
    // Crumbs hold what was logged and asked for: addresses and extended keys among it.
    beforeBreadcrumb: () => null,
    beforeSend,
    tracesSampler: () => (getSentryPerformanceEnabledOnAppStart() ? 1 : 0),
    beforeSendTransaction: (event) =>
      isReportAllowed ? beforeSendPerformanceTransaction(event) : null,
  });
}
