export { CardanoNotEarningBanner, DiraVedividiHomeBanner } from './DiraVedividiHomeBanner';
export { useStakingDetailNavigation, useYieldDetailNavigation } from './detailNavigation';
export { useMessageSystemWrappedNative, YieldDisabledAlert } from './disabledFeatures';
export { useStakingNavigateAnalytics, useYieldEntryNavigationAnalytics } from './entryAnalytics';
export {
  useStablecoinYieldFirmwareUpdateAlert,
  useWrappedNativeFirmwareUpdateAlert,
} from './firmwareAlerts';
export type { Navigate } from './navigate';
export {
  getMobileStakingSupport,
  type MobileStakingSupport,
  navigateByAccountState,
  resolveStakingPromoAccounts,
} from './stakingRouting';
export { TokenSettingsBottomSheet } from './TokenSettingsBottomSheet';
export { getWrappedNativeTokenEntries } from './wrappedNativeEntries';
export { navigateByYieldAccountState, type VaultReference } from './yieldRouting';
