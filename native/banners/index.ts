export {
  bannersReducer,
  selectIsEarnBannerClosed,
  selectIsOnboardingFeedbackBannerEnabled,
  selectIsSolanaLimitedHistoryBannerClosed,
  selectIsStellarLimitedHistoryBannerClosed,
  setIsOnboardingFeedbackBannerEnabled,
  setIsSolanaLimitedHistoryBannerClosed,
  setIsStellarLimitedHistoryBannerClosed,
} from './bannersSlice';
export { KillswitchMessageScreen } from './KillswitchMessageScreen';
export {
  ContextMessage,
  MessageSystemBannerRenderer,
  toIntent,
  useIsMessageSystemBannerVisible,
} from './messages';
export {
  selectAreGetKorvelPromoBannersDisabled,
  selectHasVisiblePromoBanners,
} from './promo/dueBanners';
export { EarnPromoBanner, EthEarnPromoBanner, SolEarnPromoBanner } from './promo/earnBanners';
export { PromoBanners } from './promo/PromoBanners';
