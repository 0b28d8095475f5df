import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { RootState } from '@velto-common/redux-utils';

export type AppSettingsState = {
  isOnboardingFinished: boolean;
  areTestnetsEnabled: boolean;
  isFirmwareAuthenticityCheckEnabled: boolean;
  isDeviceAuthenticityCheckEnabled: boolean;
  /** Nothing stands for the default of the earn services. */
  earnYieldWorkerBaseUrl: string | null;
  earnStakingWorkerBaseUrl: string | null;
  /** Providers' signed payment requests (SLIP-24), which the device checks and shows. */
  arePaymentRequestsEnabled: boolean;
};

declare module '@velto-common/redux-utils' {
  interface RootState {
    appSettings: AppSettingsState;
  }
}

export const appSettingsInitialState: AppSettingsState = {
  isOnboardingFinished: false,
  areTestnetsEnabled: false,
  isFirmwareAuthenticityCheckEnabled: true,
  isDeviceAuthenticityCheckEnabled: true,
  earnYieldWorkerBaseUrl: null,
  earnStakingWorkerBaseUrl: null,
  arePaymentRequestsEnabled: false,
};

const appSettingsSlice = createSlice({
  name: 'appSettings',
  initialState: appSettingsInitialState,
  reducers: {
    setIsOnboardingFinished(state) {
      state.isOnboardingFinished = true;
    },
    toggleAreTestnetsEnabled(state) {
      state.areTestnetsEnabled = !state.areTestnetsEnabled;
    },
    setCheckFirmwareAuthenticityEnabled(state, { payload }: PayloadAction<boolean>) {
      state.isFirmwareAuthenticityCheckEnabled = payload;
    },
    setDeviceAuthenticityCheckEnabled(state, { payload }: PayloadAction<boolean>) {
      state.isDeviceAuthenticityCheckEnabled = payload;
    },
    setEarnWorkerEnvironment(state, { payload }: PayloadAction<string | null>) {
      state.earnYieldWorkerBaseUrl = payload;
    },
    setEarnStakingWorkerEnvironment(state, { payload }: PayloadAction<string | null>) {
      state.earnStakingWorkerBaseUrl = payload;
    },
    setArePaymentRequestsEnabled(state, { payload }: PayloadAction<boolean>) {
      state.arePaymentRequestsEnabled = payload;
    },
  },
});

export const appSettingsReducer = appSettingsSlice.reducer;
export const {
  setIsOnboardingFinished,
  toggleAreTestnetsEnabled,
  setCheckFirmwareAuthenticityEnabled,
  setDeviceAuthenticityCheckEnabled,
  setEarnWorkerEnvironment,
  setEarnStakingWorkerEnvironment,
  setArePaymentRequestsEnabled,
} = appSettingsSlice.actions;

export const selectIsOnboardingFinished = (state: RootState) =>
  state.appSettings.isOnboardingFinished;
export const selectAreTestnetsEnabled = (state: RootState) => state.appSettings.areTestnetsEnabled;
export const selectIsFirmwareAuthenticityCheckEnabled = (state: RootState) =>
  state.appSettings.isFirmwareAuthenticityCheckEnabled;
/** The revision check is a part of the firmware authenticity check: one switch serves both. */
export const selectIsFirmwareRevisionCheckEnabled = selectIsFirmwareAuthenticityCheckEnabled;
export const selectIsDeviceAuthenticityCheckEnabled = (state: RootState) =>
  state.appSettings.isDeviceAuthenticityCheckEnabled;
export const selectEarnYieldWorkerBaseUrl = (state: RootState) =>
  state.appSettings.earnYieldWorkerBaseUrl;
export const selectEarnStakingWorkerBaseUrl = (state: RootState) =>
  state.appSettings.earnStakingWorkerBaseUrl;
export const selectArePaymentRequestsEnabled = (state: RootState): boolean =>
  state.appSettings.arePaymentRequestsEnabled;
