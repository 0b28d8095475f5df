/*
 * Keeps one word per feature that tells how far the question about it has got. A feature without
 * an entry has not been used yet. The factory builds a fresh slice, while the exported reducer and
 * actions come from a single shared one.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

/** What became of the question how somebody likes a feature: it is put once. */
export type FeatureFeedbackState = Record<string, 'used' | 'requested' | 'dismissed'>;

declare module '@velto-common/redux-utils' {
  interface RootState {
    featureFeedback: FeatureFeedbackState;
  }
}

export const featureFeedbackInitialState: FeatureFeedbackState = {};

export const createFeatureFeedbackSlice = () =>
  createSlice({
    name: '@velto/feature-feedback',
    initialState: featureFeedbackInitialState,
    reducers: {
      featureUsed(state, { payload: feature }: PayloadAction<string>) {
        // Writes only where there is no entry; otherwise using a feature again would turn
        // 'requested' or 'dismissed' back into 'used'.
        state[feature] ??= 'used';
      },
      feedbackRequested(state, { payload: feature }: PayloadAction<string>) {
        state[feature] = 'requested';
      },
      feedbackDismissed(state, { payload: feature }: PayloadAction<string>) {
        state[feature] = 'dismissed';
      },
    },
  });

const slice = createFeatureFeedbackSlice();

export const featureFeedbackReducer = slice.reducer;
export const { featureUsed, feedbackRequested, feedbackDismissed } = slice.actions;
