export {
  earnOnboardingActions,
  earnOnboardingReducer,
  getEarnOpportunityKey,
  selectIsEarnOnboardingConfirmed,
} from './consents';
export {
  getStakingPromoListSymbols,
  type StakingListItem,
  selectEarnFiatTotal,
  selectEarnValuations,
  selectHeldShares,
  selectIsEarnFiatTotalIncomplete,
  selectIsEarning,
  selectStakingListItems,
  selectStakingListSymbols,
  selectYieldListVaultIcons,
  selectYieldPositions,
} from './positions/positionSelectors';
export { useEarnMissingRateTickersQuery } from './positions/useEarnMissingRateTickersQuery';
export { useEarnVaults } from './positions/useEarnVaults';
export type { YieldPositionItem } from './positions/yieldPositions';
export { composeStakingThunk } from './stakePayments/composeStaking';
export { pushStakeTransactionThunk } from './stakePayments/pushStake';
export {
  type SignStaking,
  signEthereumStakingTransactionThunk,
  signSolanaStakingTransactionThunk,
} from './stakePayments/signStaking';
export { tronStakeReducer } from './stakePayments/tron/pending';
export {
  getPotentialStakingRewards,
  useStakingEntryPeriodEstimateInDays,
} from './stakes/entryPeriod';
export {
  selectIsClaimPendingByAccountKey,
  selectPendingUnstakeByAccountKey,
  selectStakableBalanceByAccountKey,
} from './stakes/pendingStakes';
export { getAccountStakeTotal } from './stakes/stakeTotal';
export {
  selectAccountIsStakingActive,
  selectApy,
  selectClaimableAmountByAccountKey,
  selectIsStakeConfirmingByAccountKey,
  selectRewardsBalanceByAccountKey,
  selectTotalStakePendingByAccountKey,
  selectUnstakableBalanceByAccountKey,
  selectUnstakingBalanceByAccountKey,
} from './stakes/stakingSelectors';
export {
  periodicCheckStakeDataThunk,
  refreshStakeDataThunk,
} from './stakingRates/stakeCommands';
export { prepareStakeReducer } from './stakingRates/stakeSlice';
export { prepareEarnTransactionsMiddleware } from './tracking/earnTransactionsMiddleware';
export { earnTransactionsReducer } from './tracking/earnTransactionsSlice';
export {
  type EvmPendingTxStatus,
  findTrackedEvmTransaction,
  getEvmPendingTxStatus,
  isOfEarnFlow,
} from './tracking/trackedTransactions';
export { buildVaultCall, type VaultCall } from './vaultPayments/calls';
export { buildClaimCall, findClaimableRewards } from './vaultPayments/claim';
export {
  checkVaultCallThunk,
  composeVaultCallThunk,
  describeCallToken,
  WOULD_FAIL,
} from './vaultPayments/composeCall';
export { getGasReserve } from './vaultPayments/gasReserve';
export {
  type DepositReadings,
  hasRoomForDeposit,
  readForDeposit,
  readForWithdrawal,
  readVaultAllowance,
  readWrappedBalance,
} from './vaultPayments/readings';
export {
  selectYieldSessionByFlowKey,
  type VaultFailure,
  type VaultPendingTransaction,
  type VaultReview,
  type YieldSession,
  yieldActions,
  yieldSessionsReducer,
} from './vaultSessions/sessions';
export {
  type DepositStep,
  getDepositSteps,
  getWithdrawSteps,
  getWrapAmount,
  isReadingOutdated,
  type VaultFlowType,
  type VaultStep,
  type WithdrawStep,
} from './vaultSessions/steps';
export {
  findStepUnderWay,
  isStepOf,
  isUnwrapLeft,
  selectUntoldPayments,
} from './vaultSessions/underWay';
export type { YieldFlowToken } from './vaults/flowData';
export { readVaultOnChain, type VaultOnChain } from './vaults/listing';
export { buildYieldClaimRewardTokens, type ClaimableRewardToken } from './vaults/rewards';
export { getConvertedOutputTokenBalanceToInputTokenAmount } from './vaults/shares';
export {
  isYieldSupported,
  selectIsWrappedNativeFlowSupported,
  type VaultToken,
  type YieldFlowType,
} from './vaults/support';
export {
  getAccountTokenByContract,
  getYieldVaultContractAddress,
  getYieldVaultDepositableBalance,
  getYieldVaultsForInputToken,
  hasPositiveContractTokenBalance,
  isYieldVaultOperational,
} from './vaults/vaults';
