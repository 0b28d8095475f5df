// @vitest-environment jsdom
import { createStore } from 'jotai';
import { beforeEach, expect, it } from 'vitest';
import {
  atomWithUnecryptedStorage,
  getPersistedSentryPerformanceConsent,
  setPersistedSentryPerformanceConsent,
  unecryptedJotaiStorage,
} from '.';

beforeEach(() => unecryptedJotaiStorage.clearAll());

it('keeps the value of an atom as JSON inside of JSON', () => {
  const store = createStore();
  const atom = atomWithUnecryptedStorage('colorScheme', 'system');
  expect(store.get(atom)).toBe('system');
  store.set(atom, 'dark');
  expect(unecryptedJotaiStorage.getString('colorScheme')).toBe('"\\"dark\\""');
  expect(createStore().get(atomWithUnecryptedStorage('colorScheme', 'system'))).toBe('dark');
});

it.each(['', 'dark', '"dark', '"{"'])('reads the unreadable record %s as the default', (text) => {
  unecryptedJotaiStorage.set('broken', text);
  expect(createStore().get(atomWithUnecryptedStorage('broken', 'default'))).toBe('default');
});

it('takes consent only from a stored yes', () => {
  expect(getPersistedSentryPerformanceConsent()).toBe(false);
  setPersistedSentryPerformanceConsent(true);
  expect(getPersistedSentryPerformanceConsent()).toBe(true);
});
