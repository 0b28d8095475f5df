export { FeatureFeedbackModalScreen } from './feedback/FeatureFeedbackModalScreen';
export { HomeStackNavigator } from './HomeStackNavigator';
