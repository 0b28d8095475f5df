import { type Static, Type } from '@korvel/schema-utils';
import { parseJSON } from '@korvel/utils';

export const AppsEmbeddingCallbackStatusSchema = Type.Union([
  Type.Literal('success'),
  Type.Literal('failure'),
]);
type CallbackStatus = Static<typeof AppsEmbeddingCallbackStatusSchema>;

type WindowOutcome = 'denied' | 'opened-in-app';
type AuthOutcome = 'requested' | 'submitted' | 'cancelled' | 'dismissed' | 'refused';

/** What can be observed of a page. */
export type AppsEmbeddingEvent =
  | { type: 'loaded' | 'load-failed' | 'message-dropped' | 'closed'; detail: string }
  | { type: 'navigated' | 'navigation-blocked'; url: string }
  | { type: 'callback'; status: CallbackStatus; url: string }
  | { type: 'message'; data: unknown }
  | { type: 'window-open-attempt'; outcome: WindowOutcome; url: string }
  | { type: 'http-auth'; outcome: AuthOutcome; origin: string; detail?: string };

export type OnEmbeddingEvent = (event: AppsEmbeddingEvent) => void;

const windowOutcomes: Record<WindowOutcome, string> = {
  denied: 'denied',
  'opened-in-app': 'opened in an app window',
};
const authOutcomes: Record<AuthOutcome, string> = {
  requested: 'requested',
  submitted: 'credentials submitted',
  cancelled: 'cancelled by the user',
  dismissed: 'dismissed',
  refused: 'refused by the host',
};

const LONGEST_MESSAGE = 500;

function writeJson(data: unknown): string | undefined {
  try {
    return JSON.stringify(data);
  } catch {
    return undefined;
  }
}

function formatData(data: unknown): string {
  const text = writeJson(data);
  if (text === undefined) return '[unserializable data]';
  return text.length > LONGEST_MESSAGE ? `${text.slice(0, LONGEST_MESSAGE)}…` : text;
}

export function formatAppsEmbeddingEvent(event: AppsEmbeddingEvent): string {
  switch (event.type) {
    case 'message':
      return `message ${formatData(event.data)}`;
    case 'callback':
      return `callback ${event.status.toUpperCase()} — ${event.url}`;
    case 'window-open-attempt':
      return `window.open ${windowOutcomes[event.outcome]} — ${event.url}`;
    case 'http-auth': {
      const detail = event.detail ? ` (${event.detail})` : '';
      return `HTTP auth ${authOutcomes[event.outcome]} — ${event.origin}${detail}`;
    }
    case 'navigated':
    case 'navigation-blocked':
      return `${event.type.replace('-', ' ')} — ${event.url}`;
    default:
      return `${event.type.replace('-', ' ')} — ${event.detail}`;
  }
}

/** In characters. */
export const getMessageDataLength = (data: unknown): number =>
  (typeof data === 'string' ? data : writeJson(data))?.length ?? 0;

export const parseMessageData = (data: unknown): unknown => {
  if (typeof data !== 'string') return data;
  const parsed = parseJSON(data);
  return parsed === undefined ? data : parsed;
};

const LARGEST_MESSAGE = 100_000;

/** A page can send without end: what is too large isn't even read. */
export const readMessage = (data: unknown): AppsEmbeddingEvent => {
  const length = getMessageDataLength(data);
  return length > LARGEST_MESSAGE
    ? { type: 'message-dropped', detail: `${length} characters` }
    : { type: 'message', data: parseMessageData(data) };
};
