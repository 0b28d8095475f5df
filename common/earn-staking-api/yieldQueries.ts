import { resolveAfter } from '@korvel/utils';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { returnStableArrayIfEmpty } from '@velto-common/redux-utils';
import { getNetworkOptional } from '@velto-common/wallet-config';
import { commonQueryKeys } from '@velto-common/wallet-constants';
import type { Account, FiatRates } from '@velto-common/wallet-types';
import { useMemo } from 'react';
import {
  type AccountRewards,
  type ChainRewardsWithFiat,
  extendMerklRewardsWithFiat,
  pairRewardsWithAccounts,
  sumClaimableRewards,
} from './rewards';
import type {
  MerklUsersRewardsRequestBody,
  MerklUsersRewardsResponse,
  YieldOpportunity,
} from './yieldAnswers';
import { getMerklUsersRewards, getYield, getYields } from './yieldWorker';

const MINUTE_MS = 60_000;
export const queriesStaleTime = { getYieldOpportunities: 5 * MINUTE_MS };
/** One page holds all that the worker offers. */
export const YIELD_OPPORTUNITIES_DEFAULT_LIMIT = 100;

export const useAllYieldOpportunities = ({
  limit = YIELD_OPPORTUNITIES_DEFAULT_LIMIT,
  enabled = true,
} = {}) =>
  useQuery({
    queryKey: commonQueryKeys.yieldOpportunitiesList({ limit }),
    staleTime: queriesStaleTime.getYieldOpportunities,
    networkMode: 'always',
    enabled,
    queryFn: async ({ signal }) =>
      returnStableArrayIfEmpty(
        (await getYields({ params: { offset: 0, limit, sort: 'statusEnterDesc' }, signal })).items,
      ),
  });

export function useYieldOpportunities() {
  const { data, isLoading, isError, refetch } = useAllYieldOpportunities();
  return { yieldOpportunities: returnStableArrayIfEmpty(data), isLoading, isError, refetch };
}

export const useYieldOpportunity = <Selected = YieldOpportunity>(
  yieldId: string | undefined,
  { select }: { select?: (vault: YieldOpportunity) => Selected } = {},
) =>
  useQuery({
    queryKey: commonQueryKeys.yieldOpportunity(yieldId),
    networkMode: 'always',
    enabled: !!yieldId,
    queryFn: ({ signal }) => getYield({ routeParams: { vaultId: yieldId ?? '' }, signal }),
    select,
  });

export const useGetVaultByAddress = ({
  enabled,
  outputToken,
  network,
}: {
  enabled: boolean;
  outputToken?: string;
  network?: string;
}) =>
  useQuery({
    queryKey: commonQueryKeys.yieldOpportunitiesByAddress({ outputToken, network }),
    networkMode: 'always',
    enabled: enabled && !!outputToken,
    queryFn: async ({ signal }) => {
      const outputTokens = [outputToken ?? ''];
      const params = { offset: 0, limit: 1, outputTokens, network };
      return (await getYields({ params, signal })).items?.[0] ?? null;
    },
  });

/** Also those that the list has no room for. */
export const useVaultsByShares = (outputTokens: readonly string[]) =>
  useQuery({
    queryKey: commonQueryKeys.yieldOpportunitiesByAddress({ outputTokens }),
    staleTime: queriesStaleTime.getYieldOpportunities,
    networkMode: 'always',
    enabled: outputTokens.length > 0,
    queryFn: async ({ signal }) => {
      const params = { offset: 0, limit: YIELD_OPPORTUNITIES_DEFAULT_LIMIT, outputTokens };
      return returnStableArrayIfEmpty((await getYields({ params, signal })).items);
    },
  });

/** Rewards are paid on networks whose vaults the catalogue lists. */
export const useGetMerklRewardsQueryEntries = (
  accounts: readonly Account[],
  { skipEmptyAccountCheck = false } = {},
): MerklUsersRewardsRequestBody =>
  useMemo(
    () =>
      accounts.flatMap(({ networkType, symbol, descriptor, empty }) => {
        const { chainId, yieldCatalogId, testnet } = getNetworkOptional(symbol) ?? {};
        const isAsked = networkType === 'ethereum' && chainId && yieldCatalogId && !testnet;
        return isAsked && (skipEmptyAccountCheck || !empty)
          ? [{ address: descriptor, chainId }]
          : [];
      }),
    [accounts, skipEmptyAccountCheck],
  );

const CLAIM_CHECKS = 10;
const CLAIM_CHECK_INTERVAL_MS = 3000;

const getClaimed = (rewards: MerklUsersRewardsResponse | undefined) =>
  JSON.stringify(rewards?.map((chain) => chain.rewards.map(({ claimed }) => claimed)));

export function useGetMerklRewards(entries: MerklUsersRewardsRequestBody) {
  const queries = useQueryClient();
  const queryKey = commonQueryKeys.merklRewards(entries);
  const { data, isLoading, isError, refetch } = useQuery({
    queryKey,
    networkMode: 'always',
    staleTime: queriesStaleTime.getYieldOpportunities,
    enabled: entries.length > 0,
    queryFn: ({ signal }) => getMerklUsersRewards({ body: entries, signal }),
  });
  /** The service hears of a claim some blocks later, and would offer it once more until then. */
  const waitForMerklToResolveClaim = async () => {
    const before = getClaimed(queries.getQueryData(queryKey));
    const body = entries.map((entry) => ({ ...entry, reloadChainId: entry.chainId }));
    for (let check = 0; check < CLAIM_CHECKS; check++) {
      const rewards = await getMerklUsersRewards({ body }).catch(() => undefined);
      if (rewards && getClaimed(rewards) !== before) {
        queries.setQueryData(queryKey, rewards);
        return;
      }
      await resolveAfter(CLAIM_CHECK_INTERVAL_MS);
    }
  };
  return { data, isLoading, isError, refetch, waitForMerklToResolveClaim };
}

export const useExtendMerklRewardsWithFiat = ({
  chainsRewards,
  baseCurrency,
  currentFiatRates,
}: {
  chainsRewards: MerklUsersRewardsResponse | undefined;
  baseCurrency: string;
  currentFiatRates: FiatRates;
}) =>
  useMemo(
    () => extendMerklRewardsWithFiat({ chainsRewards, baseCurrency, currentFiatRates }),
    [chainsRewards, baseCurrency, currentFiatRates],
  );

export const usePairRewardsWithAccounts = ({
  accounts,
  chainsRewardsWithFiat,
}: {
  accounts: readonly Account[];
  chainsRewardsWithFiat: readonly ChainRewardsWithFiat[];
}) =>
  useMemo(
    () => pairRewardsWithAccounts({ accounts, chainsRewardsWithFiat }),
    [accounts, chainsRewardsWithFiat],
  );

export const useTotalClaimableRewardsAmountOfAccounts = (rewards: readonly AccountRewards[]) =>
  useMemo(() => sumClaimableRewards(rewards), [rewards]);
