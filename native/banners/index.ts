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
  useIsMessageSystemBannerVisible,
} from './messages';
