import { useIsFocused } from '@react-navigation/native';
import type { Store } from '@reduxjs/toolkit';
import { type ReactNode, useLayoutEffect, useState } from 'react';
import { Provider, useStore } from 'react-redux';
import { KeptAsItWas } from './KeptAsItWas';

/** The same store, which tells of no change while it is to be quiet, and then of all at once. */
function createQuietStore(store: Store) {
  const listeners = new Set<() => void>();
  let isQuiet = false;
  return {
    store: {
      ...store,
      subscribe: (listener: () => void) => {
        listeners.add(listener);
        const stop = store.subscribe(() => isQuiet || listener());
        return () => {
          listeners.delete(listener);
          stop();
        };
      },
    },
    setQuiet: (next: boolean) => {
      isQuiet = next;
      if (!isQuiet) for (const listener of listeners) listener();
    },
  };
}

/**
 * For what only shows things, and many of them: below another screen it stays as it was. To draw it
 * again with each price and payment would hold up the screen on top. Commands still find the newest state.
 */
export function StillWhileCovered({ children }: { children: ReactNode }) {
  const store = useStore();
  const isSeen = useIsFocused();
  const [quiet] = useState(() => createQuietStore(store));
  useLayoutEffect(() => quiet.setQuiet(!isSeen), [quiet, isSeen]);
  return (
    <Provider store={quiet.store}>
      <KeptAsItWas isKept={!isSeen}>{children}</KeptAsItWas>
    </Provider>
  );
}
