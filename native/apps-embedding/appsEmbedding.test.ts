import { settings } from '@korvel/settings';
import { afterEach, expect, it } from 'vitest';
import { ENTRY_ID_MAX_LENGTH, ENTRY_ID_PATTERN } from './catalogue';
import {
  type AppsEmbeddingEvent,
  formatAppsEmbeddingEvent,
  getMessageDataLength,
  parseMessageData,
} from './events';
import { isNavigationAllowed, parseCustomUrl, resolveEmbeddedAppTarget } from './target';

const own = 'https://app.example';
const before = settings.buildKind;
const setBuildKind = (buildKind: string) => Object.assign(settings, { buildKind });
afterEach(() => void setBuildKind(before));

it.each([
  ['the page itself', `${own}/next`, true, undefined, true],
  ['another page of its list', 'https://pay.example/1', undefined, undefined, true],
  ['any other page', 'https://thief.example', true, own, false],
  ['a page that is not encrypted', 'http://app.example', true, own, false],
  ['a picture in a frame', 'data:image/png;base64,AA', false, own, true],
  ['a stranger in a frame', 'https://video.example', false, own, true],
  ['a frame that is not encrypted', 'http://video.example', false, own, false],
  ['a frame of nobody', 'data:text/html,1', false, undefined, false],
  ['no address at all', 'nothing', true, own, false],
])('judges %s', (_, url, isTopFrame, mainDocumentURL, isAllowed) => {
  const allowedOrigins = [own, 'https://pay.example'];
  expect(isNavigationAllowed({ url, isTopFrame, mainDocumentURL, allowedOrigins })).toBe(isAllowed);
});

it.each([
  [' app.example/1 ', 'https://app.example/1'],
  ['HTTPS://app.example', 'HTTPS://app.example'],
  ['http://app.example', undefined],
  ['javascript:alert(1)', undefined],
  ['app.example:8080', undefined],
])('reads the typed address %s', (text, url) => expect(parseCustomUrl(text)).toBe(url));

it.each([
  ['debug', true],
  ['develop', true],
  ['production', false],
])('opens typed addresses in a %s build: %s', (buildKind, isOpened) => {
  setBuildKind(buildKind);
  const resolved = resolveEmbeddedAppTarget({
    target: { kind: 'custom-url', url: own },
    locale: 'en-US',
  });
  expect(resolved !== undefined).toBe(isOpened);
  const unknown = { kind: 'catalog-entry', entryId: 'nobody' } as const;
  expect(resolveEmbeddedAppTarget({ target: unknown, locale: 'en-US' })).toBeUndefined();
});

const circle: Record<string, unknown> = {};
circle.self = circle;
it.each<[AppsEmbeddingEvent, string]>([
  [{ type: 'loaded', detail: own }, `loaded — ${own}`],
  [{ type: 'load-failed', detail: 'x' }, 'load failed — x'],
  [{ type: 'navigation-blocked', url: own }, `navigation blocked — ${own}`],
  [{ type: 'callback', status: 'success', url: own }, `callback SUCCESS — ${own}`],
  [{ type: 'message', data: { a: 1 } }, 'message {"a":1}'],
  [{ type: 'message', data: 'x'.repeat(499) }, `message "${'x'.repeat(499)}…`],
  [{ type: 'message', data: circle }, 'message [unserializable data]'],
  [
    { type: 'window-open-attempt', outcome: 'opened-in-app', url: own },
    `window.open opened in an app window — ${own}`,
  ],
  [{ type: 'http-auth', outcome: 'requested', origin: own }, `HTTP auth requested — ${own}`],
  [
    { type: 'http-auth', outcome: 'submitted', origin: own, detail: 'x' },
    `HTTP auth credentials submitted — ${own} (x)`,
  ],
])('logs %o', (event, text) => expect(formatAppsEmbeddingEvent(event)).toBe(text));

it('reads messages', () => {
  expect(parseMessageData('{"a":1}')).toEqual({ a: 1 });
  expect(parseMessageData('hello')).toBe('hello');
  expect([getMessageDataLength('abc'), getMessageDataLength({ a: 1 })]).toEqual([3, 7]);
  expect(getMessageDataLength(circle)).toBe(0);
});

it('knows the names of entries', () => {
  expect(['swap', 'swap-2'].every((id) => ENTRY_ID_PATTERN.test(id))).toBe(true);
  expect(['-a', 'a--b', 'A', 'a-'].some((id) => ENTRY_ID_PATTERN.test(id))).toBe(false);
  expect(ENTRY_ID_MAX_LENGTH).toBe(40);
});
