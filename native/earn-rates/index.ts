export { StakingApyBadge, TokenYieldRateBadge } from './badges';
export {
  getStakingRateLabelType,
  getYieldRateLabelType,
  type RateLabelType,
  useFormattedEarnRate,
} from './rateLabels';
export { useMessageSystemStaking, useMessageSystemYield, useStakingRate } from './rates';
export { getVaultApy, useNativeYieldVault, useYieldVaultApy } from './vaultSelection';
