export { StakingApyBadge, TokenYieldRateBadge } from './badges';
export {
  EARN_PROMO_SYMBOLS,
  getBestPromotedRate,
  getStakingRateLabelType,
  getYieldRateLabelType,
  isEarnPromoSymbol,
  type RateLabelType,
  upToYieldRateTranslationIds,
  useFormattedEarnRate,
} from './rateLabels';
export {
  useAssetYieldRate,
  useMessageSystemStaking,
  useMessageSystemYield,
  useStakingRate,
  useTokenYieldRate,
} from './rates';
export {
  type EarnToken,
  getVaultApy,
  getWrappedNativeYieldVaults,
  selectBestEnabledYieldVault,
  selectIsYieldVaultDepositEnabled,
  useNativeYieldVault,
  useYieldVaultApy,
} from './vaultSelection';
