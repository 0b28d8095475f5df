export { prepareCachedEnvData } from './conditions';
export { Context } from './contexts';
export {
  buildExperimentGroupRanges,
  ExperimentId,
  formatExperimentVariantsForAnalytics,
} from './experiments';
export {
  Feature,
  getRegionRestrictedCountries,
  getTradingResidenceWhitelist,
  parseTimeoutThresholdsPerModel,
} from './features';
export {
  ExperimentWrapper,
  useConditionControls,
  useExperiment,
  useIsExperimentVariantActive,
  useMessageSystemEarnDashboard,
  useMessageSystemStaking,
  useMessageSystemWrappedNative,
  useMessageSystemYield,
} from './hooks';
export { initMessageSystemThunk } from './load';
export {
  clearExperimentInclusionOverride,
  messageSystemActions,
  messageSystemInitialState,
  messageSystemReducer,
  selectMessageSystemConfig,
  selectMessageSystemConfigSource,
  setExperimentInclusionOverride,
} from './messageSystemSlice';
export { CATEGORY_FILTER_OPTIONS, getDefaultExperiment, resolveMessageContent } from './messages';
export {
  selectActiveBannerMessages,
  selectActiveExperimentsWithVariants,
  selectActiveKillswitchMessage,
  selectContextMessageContent,
  selectExperimentInclusionOverrideById,
  selectFeatureConfig,
  selectFeatureMessageContent,
  selectIsFeatureDisabled,
  selectIsFeatureEnabled,
  selectIsYieldFeatureDisabled,
} from './selectors';
export type { MessageCta, MessageSystemConfig, MessageSystemMessage } from './types';
