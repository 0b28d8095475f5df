import { selectSelectedDevice } from '@velto-common/device';
import { buildUserFeedbackData, sendFeedbackThunk } from '@velto-common/feedback';
import {
  formatExperimentVariantsForAnalytics,
  selectActiveExperimentsWithVariants,
} from '@velto-common/message-system';
import { createThunk } from '@velto-common/redux-utils';
import { closeHomeAssetTableFeedback } from '@velto-common/wallet-settings';

export const HOME_ASSET_TABLE_FEEDBACK_CATEGORY = 'dashboard';
export const HOME_ASSET_TABLE_FEEDBACK_CONTEXT = 'homeAssetTable';

/** Asks no more once an answer has arrived; after a failure it can be sent again. */
export const sendHomeAssetTableFeedbackThunk = createThunk<
  void,
  { rating: number; description?: string }
>(
  '@velto-common/assets/sendHomeAssetTableFeedback',
  async ({ rating, description }, { dispatch, getState }) => {
    const payload = {
      category: HOME_ASSET_TABLE_FEEDBACK_CATEGORY,
      description: description || undefined,
      rating,
      context: HOME_ASSET_TABLE_FEEDBACK_CONTEXT,
      feature: HOME_ASSET_TABLE_FEEDBACK_CONTEXT,
      activeExperimentsWithVariants: formatExperimentVariantsForAnalytics(
        selectActiveExperimentsWithVariants(getState()),
      ),
      ...buildUserFeedbackData(selectSelectedDevice(getState())),
    };
    const outcome = await dispatch(sendFeedbackThunk({ type: 'SUGGESTION', payload }));
    if (sendFeedbackThunk.fulfilled.match(outcome)) dispatch(closeHomeAssetTableFeedback());
  },
);
