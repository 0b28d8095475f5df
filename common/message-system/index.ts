export {
  type ConditionKey,
  getCachedOsVersion,
  getDefaultConditionValue,
  isDeviceCompatible,
  isEnvironmentCompatible,
  prepareCachedEnvData,
  validateConditions,
} from './conditions';
export { Context } from './contexts';
export {
  buildExperimentGroupRanges,
  ExperimentId,
  formatExperimentVariantsForAnalytics,
  getActiveExperimentGroup,
  getExperimentGroupByInclusion,
  getInclusionFromInstanceId,
} from './experiments';
export {
  Feature,
  getRegionRestrictedCountries,
  getTradingResidenceWhitelist,
  isYieldFeatureApplicableForVault,
  parseTimeoutThresholdsPerModel,
} from './features';
export {
  CONDITION_OPTIONS,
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
  ACTION_PREFIX,
  clearExperimentInclusionOverride,
  type MessageSystemState,
  messageSystemActions,
  messageSystemInitialState,
  messageSystemReducer,
  selectMessageSystemConfig,
  selectMessageSystemConfigSource,
  setExperimentInclusionOverride,
} from './messageSystemSlice';
export {
  CATEGORY_FILTER_OPTIONS,
  categorizeMessages,
  getDefaultExperiment,
  getValidExperimentIds,
  getValidMessages,
  resolveMessageContent,
} from './messages';
export {
  selectActiveBannerMessages,
  selectActiveExperimentsWithVariants,
  selectActiveKillswitchMessage,
  selectContextMessageContent,
  selectExperimentById,
  selectExperimentInclusionOverrideById,
  selectFeatureConfig,
  selectFeatureMessage,
  selectFeatureMessageContent,
  selectIsFeatureDisabled,
  selectIsFeatureEnabled,
  selectIsYieldFeatureDisabled,
  selectYieldFeatureMessage,
  selectYieldFeatureMessageContent,
} from './selectors';
export type {
  CategorizedMessages,
  ConditionContext,
  MessageCondition,
  MessageCta,
  MessageSystemConfig,
  MessageSystemExperiment,
  MessageSystemFeature,
  MessageSystemMessage,
} from './types';
