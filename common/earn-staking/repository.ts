import type { QueryClient } from '@tanstack/react-query';
import type { Services } from '@velto-common/redux-utils';
import { commonQueryKeys, SILENT_QUERY_META } from '@velto-common/wallet-constants';
import type { NetworkSymbol } from '@velto-networks/core';
import { z } from 'zod';
import type { StakingProductAdapter } from './adapter';
import {
  type StakingProductId,
  type StakingProductInfo,
  stakingProductDescriptorSchema,
} from './schemas';

/** All products, fixed for the life of the process. */
export type StakingProductRepository = {
  /** Throws for a product that is not there. */
  get: (id: StakingProductId) => StakingProductAdapter;
  list: () => readonly StakingProductAdapter[];
  listBySymbol: (symbol: NetworkSymbol) => readonly StakingProductAdapter[];
  isSupportedSymbol: (symbol: NetworkSymbol) => boolean;
};

const NO_PRODUCTS: readonly StakingProductAdapter[] = [];

/** A faulty list must not reach a user: it throws while the app is put together. */
export function createStakingProductRepository({
  adapters,
}: {
  adapters: readonly StakingProductAdapter[];
}): StakingProductRepository {
  const products = new Map<StakingProductId, StakingProductAdapter>();
  const bySymbol = new Map<NetworkSymbol, StakingProductAdapter[]>();
  for (const adapter of adapters) {
    const { id, networkSymbol } = adapter.descriptor;
    const judged = stakingProductDescriptorSchema.safeParse(adapter.descriptor);
    if (!judged.success)
      throw new Error(
        `Staking product ${id} has an invalid descriptor:\n${z.prettifyError(judged.error)}`,
      );
    if (products.has(id)) throw new Error(`Staking product ${id} is registered twice.`);
    products.set(id, adapter);
    bySymbol.set(networkSymbol, [...(bySymbol.get(networkSymbol) ?? []), adapter]);
  }
  const all = [...products.values()];
  return {
    get: (id) => {
      const adapter = products.get(id);
      if (!adapter) throw new Error(`Staking product ${id} is not registered.`);
      return adapter;
    },
    list: () => all,
    listBySymbol: (symbol) => bySymbol.get(symbol) ?? NO_PRODUCTS,
    isSupportedSymbol: (symbol) => bySymbol.has(symbol),
  };
}

export const injectStakingProductRepository = ({ staking }: Services) => ({
  stakingProductRepository: staking.stakingProductRepository,
});

export const getStakingProductInfoQueryOptions = ({
  stakingProductRepository,
  productId,
}: {
  stakingProductRepository: StakingProductRepository;
  productId: StakingProductId;
}) => ({
  queryKey: commonQueryKeys.stakingProductInfo(productId),
  queryFn: ({ signal: abortSignal }: { signal: AbortSignal }): Promise<StakingProductInfo> =>
    stakingProductRepository.get(productId).fetchProductInfo({ abortSignal }),
  gcTime: Number.POSITIVE_INFINITY,
  networkMode: 'always' as const,
  meta: SILENT_QUERY_META,
});

export const getCachedStakingProductInfo = (
  client: QueryClient,
  productId: StakingProductId,
): StakingProductInfo | null =>
  client.getQueryData(commonQueryKeys.stakingProductInfo(productId)) ?? null;
