// @vitest-environment jsdom
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { renderHook, waitFor } from '@testing-library/react';
import type { Ticker } from '@velto-common/wallet-types';
import type { NetworkSymbol } from '@velto-networks/core';
import { startLoopback } from '@velto-simulators/loopback';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { afterAll, expect, it } from 'vitest';

// The settings are read once, so the service has to stand before anything is loaded.
const loopback = await startLoopback();
process.env.EXPO_PUBLIC_STAGE_URL = loopback.url;
const { createRatesService } = await import('@velto-simulators/services');
loopback.mount('/services/market', createRatesService().market);
const { selectFiatRatesByFiatRateKey, useMissingRateTickersQuery } = await import('.');
const { createWalletStore } = await import('@velto-common/discovery/testing');
afterAll(() => loopback.close());

it('fetches rates of assets that no account holds, and nothing when none is missing', async () => {
  const store = createWalletStore();
  const queries = new QueryClient();
  const wrapper = ({ children }: { children: ReactNode }) => (
    <QueryClientProvider client={queries}>
      <Provider store={store.store}>{children}</Provider>
    </QueryClientProvider>
  );
  const MINT = 'EPjFWdd5AufqSSqeM2qN1xzybapC8G4wEGGkZwyTDt1v';
  const missing = [{ symbol: 'sol' as NetworkSymbol, tokenAddress: MINT }];
  const { result, rerender } = renderHook(
    (missingRateTickers: Ticker[]) =>
      useMissingRateTickersQuery({ missingRateTickers, baseCurrencyCode: 'usd' }),
    { initialProps: [] as Ticker[], wrapper },
  );
  expect(result.current.isFetching).toBe(false);
  rerender(missing);
  expect(result.current.isFetching).toBe(true);
  await waitFor(() => expect(result.current.data).toMatchObject([{ status: 'fulfilled' }]));
  expect(selectFiatRatesByFiatRateKey(store.getState(), `sol-${MINT}-usd`)?.rate).toBe(1);
});
