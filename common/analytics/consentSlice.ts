/*
 * Keeps the user's answer about analytics, the identity sent with reports, and two logging
 * settings in the Redux store. The reducers change this state and the selectors read it from
 * `state.analytics`, so the reducer from prepareAnalyticsReducer has to be mounted under that key.
 * Consent takes two flags: both false means nobody has answered yet, while `enabled` false with
 * `confirmed` true is a refusal.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { RootState } from '@velto-common/redux-utils';

export const ACTION_PREFIX = '@velto-common/analytics-redux';

export type AnalyticsState = {
  /** The install's identity, drawn at its first start. */
  instanceId?: string;
  sessionId?: string;
  enabled: boolean;
  /** The user has answered the question. */
  confirmed: boolean;
  customUrl?: string;
  isLoggerEnabled: boolean;
};

declare module '@velto-common/redux-utils' {
  interface RootState {
    analytics: AnalyticsState;
  }
}

export const analyticsInitialState: AnalyticsState = {
  enabled: false,
  confirmed: false,
  isLoggerEnabled: false,
};

type Identity = { instanceId: string; sessionId: string; enabled: boolean; confirmed: boolean };

const slice = createSlice({
  name: ACTION_PREFIX,
  initialState: analyticsInitialState,
  reducers: {
    // The payload overwrites the four identity and consent fields; customUrl and isLoggerEnabled
    // are not among them and keep their values.
    initAnalytics: (state, { payload }: PayloadAction<Identity>) => ({ ...state, ...payload }),
    enableAnalytics(state) {
      state.enabled = true;
      state.confirmed = true;
    },
    // A refusal counts as an answer, so `confirmed` turns true here as well.
    disableAnalytics(state) {
      state.enabled = false;
      state.confirmed = true;
    },
    setCustomAnalyticsUrl(state, { payload }: PayloadAction<string | undefined>) {
      state.customUrl = payload;
    },
    setLoggerEnabled(state, { payload }: PayloadAction<boolean>) {
      state.isLoggerEnabled = payload;
    },
  },
});

export const analyticsActions = slice.actions;
export const { disableAnalytics } = slice.actions;
export const prepareAnalyticsReducer = () => slice.reducer;

export const selectAnalytics = (state: RootState) => state.analytics;
export const selectAnalyticsInstanceId = (state: RootState) => state.analytics.instanceId;
export const selectAnalyticsSessionId = (state: RootState) => state.analytics.sessionId;
export const selectIsAnalyticsConfirmed = (state: RootState) => state.analytics.confirmed;
export const selectIsAnalyticsEnabled = (state: RootState) => state.analytics.enabled;
/**
 * Both flags are needed: initAnalytics can store `enabled` true with `confirmed` false, and that
 * is not yet consent.
 */
export const selectHasUserAllowedTracking = (state: RootState) =>
  state.analytics.enabled && state.analytics.confirmed;
export const selectCustomAnalyticsUrl = (state: RootState) => state.analytics.customUrl;
export const selectLoggerEnabled = (state: RootState) => state.analytics.isLoggerEnabled;
