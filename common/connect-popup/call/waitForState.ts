import { promiseRaceWithSignal } from '@korvel/utils';
import type { RootState } from '@velto-common/redux-utils';

type Watcher = { isTrue: (state: RootState) => boolean; resolve: () => void };
const watchers = new Set<Watcher>();

/** Goes on once this holds in the store, or when the call is ended. */
export async function waitForState(
  getState: () => RootState,
  isTrue: Watcher['isTrue'],
  signal?: AbortSignal,
): Promise<void> {
  if (isTrue(getState())) return;
  let watcher: Watcher | undefined;
  const promise = new Promise<void>((resolve) => {
    watcher = { isTrue, resolve };
    watchers.add(watcher);
  });
  try {
    await promiseRaceWithSignal(promise, signal);
  } finally {
    if (watcher) watchers.delete(watcher);
  }
}

/** Called after each action. */
export function tellWatchers(getState: () => RootState): void {
  for (const watcher of watchers) if (watcher.isTrue(getState())) watcher.resolve();
}
