export { EarnStackNavigator } from './EarnStackNavigator';
export { StakingClaimReviewScreen } from './staking/forms/StakingClaimReviewScreen';
export { StakingFormScreen } from './staking/forms/StakingFormScreen';
export { UnstakeFlowScreen } from './staking/forms/UnstakeFlowScreen';
export { HowStakeWorksScreen } from './staking/HowStakeWorksScreen';
export { StakingManagementScreen } from './staking/management/StakingManagementScreen';
export { StakingTransactionDataReviewScreen } from './staking/review/StakingTransactionDataReviewScreen';
export { YieldVaultDetailScreen } from './vaultDetail/YieldVaultDetailScreen';
