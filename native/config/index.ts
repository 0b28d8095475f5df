export { getEnv, isDetoxTestBuild, isDevelopOrDebugEnv, isProduction } from './environment';
export {
  FeatureFlag,
  featureFlagsInitialState,
  featureFlagsReducer,
  selectIsFeatureFlagEnabled,
  useFeatureFlag,
  useToggleFeatureFlag,
} from './featureFlags';
export { type LaunchArguments, launchArguments } from './launchArguments';
