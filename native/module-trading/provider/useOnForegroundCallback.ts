/*
 * Runs a callback once after the screen asks for it, as soon as the app is active, which is at
 * once if it already is.
 */
import { captureException } from '@korvel/utils';
import { useEffect, useRef, useState } from 'react';
import { AppState } from 'react-native';

export class AppStateChangeError extends Error {
  override readonly name = 'AppStateChangeError';

  constructor(cause: unknown) {
    super('Error thrown in callback provided to useOnForegroundCallback', { cause });
  }
}

/** The callback runs once when the app is in front, after the screen has asked for it. */
export function useOnForegroundCallback(callback: () => unknown) {
  // The listener is registered once and would keep the first render's state, so the last state
  // lives in a ref.
  const lastState = useRef(AppState.currentState);
  const [isActive, setIsActive] = useState(AppState.currentState === 'active');
  const [shouldWatchForForeground, setShouldWatchForForeground] = useState(false);

  useEffect(() => {
    const { remove } = AppState.addEventListener('change', (state) => {
      const wasActive = lastState.current === 'active';
      if (wasActive !== (state === 'active')) setIsActive(state === 'active');
      lastState.current = state;
    });
    return remove;
  }, []);

  useEffect(() => {
    if (!isActive || !shouldWatchForForeground) return;
    // The request is cleared first, so a new callback identity or a later return to the app
    // doesn't run it again.
    setShouldWatchForForeground(false);
    // Starting from a promise sends synchronous throws to the same handler as rejections.
    Promise.resolve()
      .then(callback)
      .catch((error) => captureException(new AppStateChangeError(error)));
  }, [isActive, shouldWatchForForeground, callback]);

  return { shouldWatchForForeground, setShouldWatchForForeground };
}
