export { getEnv, isDetoxTestBuild, isDevelopOrDebugEnv, isProduction } from './environment';
export {
  FeatureFlag,
  type FeatureFlagsState,
  featureFlagsInitialState,
  featureFlagsReducer,
  selectIsFeatureFlagEnabled,
  toggleFeatureFlag,
  useFeatureFlag,
  useToggleFeatureFlag,
} from './featureFlags';
export { type LaunchArguments, launchArguments } from './launchArguments';
export { filterTestnetNetworks, orderedAccountTypes, sortNetworks } from './networks';
