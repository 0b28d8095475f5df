import { afterEach, expect, it, vi } from 'vitest';
import { createHydrateReduxStore } from './hydrateReduxStore';

afterEach(() => {
  vi.unstubAllEnvs();
  vi.resetModules();
});

it.each([
  ['production', undefined],
  ['develop', 'seed'],
  ['test', 'seed'],
])('%s build: the state it was started with counts as %s', async (kind, expected) => {
  vi.stubEnv('EXPO_PUBLIC_BUILD_KIND', kind);
  vi.resetModules();
  const { getStartingState } = await import('./startingState');
  expect(getStartingState({ preloadedState: 'seed' })).toBe(expected);
});

it('restores the state once, whoever asks and when', async () => {
  const listeners = new Set<() => void>();
  let bootstrapped = false;
  const persist = vi.fn(() => {
    for (const listener of [...listeners]) listener(); // not there yet
    bootstrapped = true;
    for (const listener of [...listeners]) listener();
  });
  const storePersistor = {
    persist,
    getState: () => ({ bootstrapped }),
    subscribe: (listener: () => void) => {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };
  const hydrate = createHydrateReduxStore({ storePersistor });
  expect(hydrate()).toBe(hydrate());
  await hydrate();
  await createHydrateReduxStore({ storePersistor })();
  expect([persist.mock.calls.length, listeners.size]).toEqual([1, 0]);
});
