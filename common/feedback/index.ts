export {
  featureFeedbackReducer,
  featureUsed,
  feedbackDismissed,
  feedbackRequested,
} from './featureFeedbackSlice';
export { sendFeedbackThunk } from './sendFeedback';
export { buildUserFeedbackData } from './userFeedbackData';
