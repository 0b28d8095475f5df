// @vitest-environment jsdom
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { renderHook, waitFor } from '@testing-library/react';
import { earnYieldWorkerBaseUrl } from '@velto-common/earn-staking-api';
import { createAccount } from '@velto-common/wallet-utils/testing';
import { createChains } from '@velto-simulators/chains';
import { type Loopback, startLoopback } from '@velto-simulators/loopback';
import { createEarnService } from '@velto-simulators/services';
import type { ReactNode } from 'react';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { useVault } from './vaults';

let server: Loopback;
let earn: ReturnType<typeof createEarnService>;

beforeAll(async () => {
  server = await startLoopback();
  earn = createEarnService({ chains: createChains() });
  server.mount('/earn', earn.simulator);
  earnYieldWorkerBaseUrl.set(`${server.url}/earn/yield`);
});
afterAll(() => server.close());

it.each([{ shares: '0x1111111111111111111111111111111111111111' }, { yieldId: 'another' }])(
  'takes no vault for the one that was asked for: %j',
  async (wanted) => {
    const address = `${server.url}/earn/yield/yieldcatalog/v2/yields`;
    const { items } = await (await fetch(address)).json();
    // The worker heeds neither the filter nor the id.
    earn.will('catalogue', () => ({ ...items[0], items }));
    const client = new QueryClient({ defaultOptions: { queries: { retry: false } } });
    const wrapper = ({ children }: { children: ReactNode }) => (
      <QueryClientProvider client={client}>{children}</QueryClientProvider>
    );
    const { result } = renderHook(() => useVault(createAccount('eth'), wanted), { wrapper });
    await waitFor(() => expect(result.current.isLoading).toBe(false));
    expect(result.current.vault).toBeUndefined();
    earn.willBehave();
  },
);
