import { isWeb } from '@korvel/env-utils';
import { addEventListener as followNetwork } from '@react-native-community/netinfo';
import {
  focusManager,
  onlineManager,
  QueryCache,
  QueryClient,
  QueryClientProvider,
} from '@tanstack/react-query';
import { captureException } from '@velto-native/error-reporting';
import type { ReactNode } from 'react';
import { AppState } from 'react-native';

const client = new QueryClient({
  queryCache: new QueryCache({
    onError: (error, { meta }) => {
      if (!meta?.silent) captureException(error);
    },
  }),
});

// In a browser the library finds out by itself; a phone has to tell it.
if (!isWeb()) {
  onlineManager.setEventListener((setOnline) =>
    followNetwork(({ isConnected }) => setOnline(isConnected !== false)),
  );
  focusManager.setEventListener((setFocused) => {
    const { remove } = AppState.addEventListener('change', (state) =>
      setFocused(state === 'active'),
    );
    return remove;
  });
}

/** Keeps what screens fetch, and fetches it again when the user comes back or the network does. */
export const QueriesProvider = ({ children }: { children: ReactNode }) => (
  <QueryClientProvider client={client}>{children}</QueryClientProvider>
);
