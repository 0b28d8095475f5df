import { type ReactNode, useLayoutEffect, useState, useSyncExternalStore } from 'react';

function createSlot() {
  let content: ReactNode = null;
  const listeners = new Set<() => void>();
  const subscribe = (listener: () => void) => {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  };
  return {
    fill: (next: ReactNode) => {
      content = next;
      for (const listener of listeners) listener();
    },
    // biome-ignore lint/correctness/noComponentHookFactories: made once for each place that is filled
    Slot: () => useSyncExternalStore(subscribe, () => content),
  };
}

/**
 * For libraries that ask for a component where we have an element: a component made anew at each
 * render would be torn down and built up each time.
 */
export function useSlot(content: ReactNode) {
  const [{ fill, Slot }] = useState(createSlot);
  useLayoutEffect(() => fill(content), [fill, content]);
  return Slot;
}
