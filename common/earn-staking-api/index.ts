export {
  defaultEarnStakingWorkerBaseUrl,
  defaultEarnYieldWorkerBaseUrl,
  earnStakingWorkerBaseUrl,
  earnStakingWorkerBaseUrls,
  earnYieldWorkerBaseUrl,
  earnYieldWorkerBaseUrls,
} from './baseUrls';
export { createHttpClient, type Endpoint, type EndpointRequest } from './httpClient';
export {
  type AccountRewards,
  type ChainRewardsWithFiat,
  getProtocolIncentiveRewardTokens,
  getStablecoinYieldAccountRewards,
  pairRewardsWithAccounts,
  type RewardWithFiat,
  sortRewardsByUnderlyingToken,
} from './rewards';
export type {
  CardanoPool,
  EthereumValidatorsQueue,
  SolanaReward,
  StakeDataEntry,
  TronRepresentativeStats,
} from './stakingAnswers';
export {
  useEthereumValidatorsQueue,
  useSolanaRewardsHistory,
  useSolanaRewardsTotal,
  useSolStakingRewardsWarning,
  useTronStakingStats,
} from './stakingQueries';
export {
  areSolanaRewardsNotAvailableYet,
  formatTronApr,
  getSolanaRewardsSyncStatus,
  getTronVotedApr,
  hasActiveSolanaStakingAccount,
  type TronVote,
} from './stakingRules';
export {
  getCardanoPools,
  getEthereumValidatorsQueue,
  getSolanaRewardsHistory,
  getSolanaRewardsTotal,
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
  getTokenFiatRate,
  getUniqueTickers,
  hasAnyEarnFiatRate,
  sumEarnFiatValuations,
} from './valuation';
export type {
  AllocationDto,
  MerklClaimableReward,
  MerklUsersRewardsRequestBody,
  MerklUsersRewardsResponse,
  RewardDto,
  YieldOpportunity,
  YieldToken,
} from './yieldAnswers';
export {
  queriesStaleTime,
  useAllYieldOpportunities,
  useExtendMerklRewardsWithFiat,
  useGetMerklRewards,
  useGetMerklRewardsQueryEntries,
  useGetVaultByAddress,
  usePairRewardsWithAccounts,
  useTotalClaimableRewardsAmountOfAccounts,
  useYieldOpportunities,
  useYieldOpportunity,
} from './yieldQueries';
export { getMerklUsersRewards, getYield, getYields } from './yieldWorker';
