export {
  defaultEarnStakingWorkerBaseUrl,
  defaultEarnYieldWorkerBaseUrl,
  earnStakingWorkerBaseUrl,
  earnStakingWorkerBaseUrls,
  earnYieldWorkerBaseUrl,
  earnYieldWorkerBaseUrls,
} from './baseUrls';
export {
  getStablecoinYieldAccountRewards,
  type RewardWithFiat,
  sortRewardsByUnderlyingToken,
} from './rewards';
export type { CardanoPool, EthereumValidatorsQueue, StakeDataEntry } from './stakingAnswers';
export {
  useEthereumValidatorsQueue,
  useSolanaRewardsHistory,
  useSolanaRewardsTotal,
  useSolStakingRewardsWarning,
  useTronStakingStats,
} from './stakingQueries';
export { formatTronApr, getTronVotedApr, type TronVote } from './stakingRules';
export {
  getCardanoPools,
  getEthereumValidatorsQueue,
  getStakingBatch,
  getStakingStats,
  getTronStakingStats,
  reportStakingTxIds,
  stakingCardanoPoolsQueryLimitMax,
} from './stakingWorker';
export {
  type EarnFiatValuation,
  type EarnPositionAmount,
  getEarnMissingRateTickerIds,
  getEarnPositionFiatAmount,
  hasAnyEarnFiatRate,
  sumEarnFiatValuations,
} from './valuation';
export type { YieldOpportunity } from './yieldAnswers';
export {
  useAllYieldOpportunities,
  useExtendMerklRewardsWithFiat,
  useGetMerklRewards,
  useGetMerklRewardsQueryEntries,
  useGetVaultByAddress,
  usePairRewardsWithAccounts,
  useVaultsByShares,
  useYieldOpportunities,
  useYieldOpportunity,
} from './yieldQueries';
