export {
  type BannersState,
  bannersReducer,
  selectIsEarnBannerClosed,
  selectIsOnboardingFeedbackBannerEnabled,
  selectIsSolanaLimitedHistoryBannerClosed,
  selectIsStellarLimitedHistoryBannerClosed,
  setIsEarnBannerClosed,
  setIsOnboardingFeedbackBannerEnabled,
  setIsSolanaLimitedHistoryBannerClosed,
  setIsStellarLimitedHistoryBannerClosed,
} from './bannersSlice';
export { KillswitchMessageScreen } from './KillswitchMessageScreen';
export {
  ContextMessage,
  canHandleCtaAction,
  MessageLink,
  MessageSystemBannerRenderer,
  toIntent,
  useIsMessageSystemBannerVisible,
} from './messages';
export {
  DefiYieldPromoBanner,
  EthVaultPromoBanner,
  KorvelZenta7PromoBanner,
  NoDevicePromoBanner,
  TradingExperiencePromoBanner,
} from './promo/dashboardBanners';
export {
  selectAreGetKorvelPromoBannersDisabled,
  selectHasVisiblePromoBanners,
} from './promo/dueBanners';
export { EarnPromoBanner, EthEarnPromoBanner, SolEarnPromoBanner } from './promo/earnBanners';
export { PromoBanners } from './promo/PromoBanners';
