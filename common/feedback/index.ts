export {
  createFeatureFeedbackSlice,
  type FeatureFeedbackState,
  featureFeedbackInitialState,
  featureFeedbackReducer,
  featureUsed,
  feedbackDismissed,
  feedbackRequested,
} from './featureFeedbackSlice';
export {
  FEEDBACK_ENDPOINT,
  type FeedbackRequest,
  getFeedbackUrl,
  sendFeedbackThunk,
} from './sendFeedback';
export { buildUserFeedbackData } from './userFeedbackData';
