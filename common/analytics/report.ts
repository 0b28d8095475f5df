// The wire form of a report: one request, everything in its query.
import { settings } from '@korvel/settings';
import { fetchInTime, getWeakRandomId, resolveAfter } from '@korvel/utils';
import type { AttributeValue } from './definitions';

const ID_LENGTH = 10;
const RETRY_AFTER = 1000;

export const getTrackingRandomId = (): string => getWeakRandomId(ID_LENGTH);
export const getRandomId = (): string => getWeakRandomId(ID_LENGTH);

export type AnalyticsEvent = {
  type: string;
  payload?: Record<string, AttributeValue>;
  /** Milliseconds since the epoch, in decimal. */
  timestamp?: string;
};

/** Without a custom URL reports go here. */
export function getUrl(app: string, isDev: boolean, environment?: string): string {
  const folder = environment ? `/${environment}` : '';
  return `${settings.logHostUrl}/${app}/log${folder}/${isDev ? 'develop' : 'stable'}.log`;
}

const asText = (value: AttributeValue): string =>
  Array.isArray(value) ? value.map(asText).join(',') : String(value ?? '');

export function encodeDataToQueryString(
  instanceId: string,
  sessionId: string,
  commitId: string,
  version: string,
  { type, payload = {}, timestamp }: AnalyticsEvent,
): string {
  const query = new URLSearchParams([
    ['c_v', version],
    ['c_type', type ?? ''],
    ['c_commit', commitId],
    ['c_instance_id', instanceId],
    ['c_session_id', sessionId],
    ['c_timestamp', timestamp || Date.now().toString()],
    ['c_message_id', getRandomId()],
    ...Object.entries(payload).map(([key, value]) => [key, asText(value)]),
  ]);
  return query.toString();
}

function failureDetail(error: unknown): string {
  const { cause, message } = (error ?? {}) as { cause?: { message?: unknown }; message?: unknown };
  const detail = cause?.message || message;
  if (typeof detail !== 'string') return 'Unknown error.';
  return detail.includes('Failed to fetch') ? 'Failed to analytics fetch.' : detail;
}

type ReportEventOptions = {
  type: string;
  url: string;
  options: RequestInit;
  retry: boolean;
  /** Asked before the second try: the user may have opted out meanwhile. */
  isAllowed?: () => boolean;
  loggerEnabled: boolean;
};

/** Sends one report, and once more when nobody answered. Never fails. */
export async function reportEvent(report: ReportEventOptions): Promise<void> {
  const { type, url, options, retry, loggerEnabled } = report;
  if (loggerEnabled) {
    // Not by way of a URL: a developer may have typed something that is none.
    const query = new URLSearchParams(url.slice(url.lastIndexOf('?')));
    const fields = [...query].filter(([key]) => !key.startsWith('c_'));
    console.log(`Analytics: ${type}`, Object.fromEntries(fields));
  }
  try {
    const response = await fetchInTime(url, options);
    // A page may not read the log host's answer: an opaque one means that the report arrived.
    if (!response.ok && response.type !== 'opaque')
      console.error(`Analytics response not ok. Response status: ${response.status}.`);
  } catch (error) {
    const outcome = retry ? 'again' : 'was unsuccessful';
    console.error(
      `Analytics report failed. Reporting '${type}' ${outcome}. ${failureDetail(error)}`,
    );
    if (!retry) return;
    await resolveAfter(RETRY_AFTER);
    if (report.isAllowed?.() === false) return;
    await reportEvent({ ...report, retry: false });
  }
}
