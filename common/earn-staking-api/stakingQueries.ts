import { type UseQueryOptions, useQuery } from '@tanstack/react-query';
import { commonQueryKeys } from '@velto-common/wallet-constants';
import type { Account } from '@velto-common/wallet-types';
import type {
  EthereumValidatorsQueue,
  SolanaReward,
  TronRepresentativeStats,
} from './stakingAnswers';
import { areSolanaRewardsNotAvailableYet, formatTronApr } from './stakingRules';
import {
  getEthereumValidatorsQueue,
  getSolanaRewardsHistory,
  getSolanaRewardsTotal,
  getTronStakingStats,
} from './stakingWorker';

const MINUTE_MS = 60_000;

/** What a caller may say of the caching; the key and the request are always the query's own. */
type Options<Data> = Partial<Omit<UseQueryOptions<Data>, 'queryKey' | 'queryFn'>>;

export const useEthereumValidatorsQueue = (
  { account, timestamp }: { account?: Account; timestamp?: number },
  options?: Options<EthereumValidatorsQueue>,
) =>
  useQuery({
    staleTime: MINUTE_MS,
    networkMode: 'always',
    ...options,
    enabled: options?.enabled ?? !!account,
    queryKey: commonQueryKeys.validatorsQueue(account?.key, timestamp),
    queryFn: ({ signal }) => getEthereumValidatorsQueue({ params: { timestamp }, signal }),
  });

export function useTronStakingStats(options?: Options<TronRepresentativeStats[]>) {
  const stats = useQuery({
    staleTime: 5 * MINUTE_MS,
    networkMode: 'always',
    ...options,
    queryKey: commonQueryKeys.tronStakingStats(),
    queryFn: ({ signal }) => getTronStakingStats({ signal }),
  });
  const maxApr = stats.data?.length ? Math.max(...stats.data.map(({ apr }) => apr)) : null;
  return { stats, maxApr, formattedMaxApr: maxApr ? formatTronApr(maxApr) : null };
}

const isMainSolana = (account?: Account) => account?.symbol === 'sol';

type SolanaRewardsPage = { rewards: SolanaReward[]; notAvailableYet: boolean };

export const useSolanaRewardsHistory = (
  account: Account | undefined,
  { limit, offset }: { limit: number; offset: number },
) =>
  useQuery({
    queryKey: commonQueryKeys.solanaRewards(account?.descriptor, { limit, offset }),
    staleTime: 60 * MINUTE_MS,
    networkMode: 'always',
    enabled: isMainSolana(account),
    queryFn: ({ signal }) =>
      getSolanaRewardsHistory({
        routeParams: { address: account?.descriptor ?? '' },
        params: { limit, offset },
        signal,
      }),
    select: ({ rewards }): SolanaRewardsPage => ({
      rewards,
      notAvailableYet: !!account && areSolanaRewardsNotAvailableYet(account, rewards),
    }),
  });

export function useSolStakingRewardsWarning(account: Account | undefined, { limit = 1 } = {}) {
  const { isSuccess, data } = useSolanaRewardsHistory(account, { limit, offset: 0 });
  return { shouldShowWarning: isSuccess && data.notAvailableYet };
}

/** Lamports, as text. */
export const useSolanaRewardsTotal = (account: Account | undefined, options?: Options<string>) =>
  useQuery({
    networkMode: 'always',
    ...options,
    queryKey: commonQueryKeys.solanaRewardsTotal(account?.descriptor),
    staleTime: 60 * MINUTE_MS,
    enabled: isMainSolana(account),
    queryFn: async ({ signal }) => {
      const routeParams = { address: account?.descriptor ?? '' };
      return (await getSolanaRewardsTotal({ routeParams, signal })).total.toFixed();
    },
  });
