export { FeatureFeedbackModalScreen } from './feedback/FeatureFeedbackModalScreen';
export {
  EXPERIMENTAL_FEATURES,
  FEEDBACK_FEATURE_CONFIGS,
  type FeedbackFeature,
} from './feedback/features';
export { HomeStackNavigator } from './HomeStackNavigator';
