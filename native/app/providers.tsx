/*
 * Wraps the app in its services, Redux store, stored state and theme. StoreProvider takes the
 * store and the persistor from the same services object it publishes, so hooks and injected
 * services work on one store.
 */
import type { Store } from '@reduxjs/toolkit';
import { type Services, ServicesProvider } from '@velto-common/redux-utils';
import { StorageProvider, type StorePersistor } from '@velto-native/storage';
import {
  createRenderer,
  prepareNativeTheme,
  StylesProvider as ThemedStylesProvider,
  useActiveColorScheme,
} from '@velto-native/theme';
import { type ReactNode, useMemo } from 'react';
import { Provider as StateProvider } from 'react-redux';

/**
 * Merges these fields into the shared Services type. It adds types alone; whoever builds the
 * services object has to supply the values.
 */
declare module '@velto-common/redux-utils' {
  interface Services {
    store: Store<RootState>;
    storePersistor: StorePersistor;
    /** Resolves once the stored state is there, and never fails. */
    hydrateReduxStore: () => Promise<void>;
  }
}

type StoreProviderProps = { services: Services; children: ReactNode };

/** Services are there before the stored state is, and screens only after it. */
export const StoreProvider = ({ services, children }: StoreProviderProps) => (
  <ServicesProvider services={services}>
    <StateProvider store={services.store}>
      <StorageProvider persistor={services.storePersistor}>{children}</StorageProvider>
    </StateProvider>
  </ServicesProvider>
);

/**
 * One renderer serves every theme, so a change of colour scheme replaces the theme and not the
 * renderer.
 */
const renderer = createRenderer();

export function StylesProvider({ children }: { children: ReactNode }) {
  const colorVariant = useActiveColorScheme();
  const theme = useMemo(() => prepareNativeTheme({ colorVariant }), [colorVariant]);
  return (
    <ThemedStylesProvider theme={theme} renderer={renderer}>
      {children}
    </ThemedStylesProvider>
  );
}
