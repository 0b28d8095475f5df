export {
  getStakingPromoListSymbols,
  type StakingListItem,
  selectEarnFiatTotal,
  selectEarnValuations,
  selectIsEarnFiatTotalIncomplete,
  selectStakingListItems,
  selectStakingListSymbols,
  selectYieldListVaultIcons,
  selectYieldPositions,
} from './positions/positionSelectors';
export { useEarnMissingRateTickersQuery } from './positions/useEarnMissingRateTickersQuery';
export { getYieldPositionItems, type YieldPositionItem } from './positions/yieldPositions';
export {
  composeSolanaStakingTransaction,
  getSolanaStakeAmount,
  hasStakedBalanceChangedError,
} from './solanaStaking/compose';
export { getSolanaBlockchainUrl } from './solanaStaking/library';
export {
  estimateSolanaStakingLimit,
  getSolanaDeactivatedAccountCount,
  resolveSolanaStakingLimit,
  type SolanaStakingLimit,
} from './solanaStaking/limits';
export { prepareSolanaStakingSignContext } from './solanaStaking/signContext';
export {
  getPotentialStakingRewards,
  selectEntryPeriodInDaysBySymbol,
  useStakingEntryPeriodEstimateInDays,
} from './stake/entryPeriod';
export {
  selectIsClaimPendingByAccountKey,
  selectPendingUnstakeByAccountKey,
  selectStakableBalanceByAccountKey,
} from './stake/pendingStakes';
export {
  periodicCheckStakeDataThunk,
  pushStakeTransactionThunk,
  refreshStakeDataThunk,
} from './stake/stakeCommands';
export { prepareStakeReducer } from './stake/stakeSlice';
export { getAccountStakeTotal } from './stake/stakeTotal';
export {
  getAccountCryptoBalanceWithStaking,
  selectAccountHasStaking,
  selectAccountIsStakingActive,
  selectApy,
  selectCanClaimByAccountKey,
  selectClaimableAmountByAccountKey,
  selectIsStakeConfirmingByAccountKey,
  selectIsStakePendingByAccountKey,
  selectPoolStatsApy,
  selectRewardsBalanceByAccountKey,
  selectStakedBalanceByAccountKey,
  selectTotalStakePendingByAccountKey,
  selectUnstakableBalanceByAccountKey,
  selectUnstakingBalanceByAccountKey,
} from './stake/stakingSelectors';
export { buildEarnComposeFormState } from './staking/composeForm';
export {
  type ComposedStaking,
  composeStakingThunk,
  type StakingWish,
} from './staking/composeStaking';
export {
  type SignStaking,
  signEthereumStakingTransactionThunk,
  signSolanaStakingTransactionThunk,
} from './staking/signStaking';
export { prepareEarnTransactionsMiddleware } from './tracking/earnTransactionsMiddleware';
export { earnTransactionsReducer } from './tracking/earnTransactionsSlice';
export { tronStakeReducer } from './tronStaking/pending';
export { buildVaultCall, type VaultCall } from './vaultFlows/calls';
export {
  buildClaimCall,
  type ClaimedReward,
  findClaimableRewards,
  getRewardsDistributor,
} from './vaultFlows/claim';
export { checkVaultCallThunk, composeVaultCallThunk, WOULD_FAIL } from './vaultFlows/composeCall';
export { getGasReserve } from './vaultFlows/gasReserve';
export {
  earnOnboardingActions,
  earnOnboardingReducer,
  getEarnOpportunityKey,
  selectIsEarnOnboardingConfirmed,
} from './vaultFlows/onboarding';
export {
  type DepositReadings,
  readForDeposit,
  readForWithdrawal,
  readWrappedBalance,
  type WithdrawReadings,
} from './vaultFlows/readings';
export {
  selectYieldSessionByFlowKey,
  type VaultPendingTransaction,
  type VaultReview,
  type YieldSession,
  yieldActions,
  yieldSessionsReducer,
} from './vaultFlows/sessions';
export {
  getDepositSteps,
  getWithdrawSteps,
  getWrapAmount,
  type VaultFlowType,
  type VaultStep,
} from './vaultFlows/steps';
export { getYieldDepositableBalance } from './vaults/amounts';
export type { YieldFlowData, YieldFlowToken } from './vaults/flowData';
export { buildYieldClaimRewardTokens, type ClaimableRewardToken } from './vaults/rewards';
export { getConvertedOutputTokenBalanceToInputTokenAmount } from './vaults/shares';
export {
  isWrappedNativeFlowSupported,
  isYieldSupported,
  selectIsWrappedNativeFlowSupported,
  type VaultToken,
  type YieldFlowType,
} from './vaults/support';
export {
  doTokensMatch,
  getAccountTokenByContract,
  getYieldVaultContractAddress,
  getYieldVaultDepositableBalance,
  getYieldVaultsForInputToken,
  hasPositiveContractTokenBalance,
  isYieldVaultOperational,
  type MatchedToken,
} from './vaults/vaults';
