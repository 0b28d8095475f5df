import { createSlice } from '@reduxjs/toolkit';
import type { RootState } from '@velto-common/redux-utils';
import { AuthenticateError, BiometricsToggleResult } from './biometricsTypes';
import {
  authenticateUserThunk,
  handleBiometricsAppStateChangeThunk,
  toggleBiometricsSettingsThunk,
} from './commands';

export type BiometricsState = {
  isUserAuthenticated: boolean;
  isBiometricsEnabled: boolean;
  biometricsError: AuthenticateError | null;
  isTogglingBiometricsSettingsOption: boolean;
  /** In milliseconds. */
  goneToBackgroundAtTimestamp: number | null;
};

declare module '@velto-common/redux-utils' {
  interface RootState {
    biometrics: BiometricsState;
  }
}

/** After each start the user has to show himself again. */
export const biometricsPersistWhitelist: (keyof BiometricsState)[] = ['isBiometricsEnabled'];

const initialState: BiometricsState = {
  isUserAuthenticated: false,
  isBiometricsEnabled: false,
  biometricsError: null,
  isTogglingBiometricsSettingsOption: false,
  goneToBackgroundAtTimestamp: null,
};

export const biometricsSlice = createSlice({
  name: 'biometrics',
  initialState,
  reducers: {},
  extraReducers: (builder) => {
    builder
      .addCase(authenticateUserThunk.pending, (state) => {
        state.biometricsError = null;
      })
      .addCase(authenticateUserThunk.fulfilled, (state) => {
        state.isUserAuthenticated = true;
        state.biometricsError = null;
      })
      .addCase(authenticateUserThunk.rejected, (state, { payload }) => {
        if (payload === AuthenticateError.AuthenticationFailed) state.biometricsError = payload;
      })
      .addCase(toggleBiometricsSettingsThunk.pending, (state) => {
        state.isTogglingBiometricsSettingsOption = true;
      })
      .addCase(toggleBiometricsSettingsThunk.fulfilled, (state, { payload }) => {
        state.isBiometricsEnabled = payload === BiometricsToggleResult.Enabled;
        state.isTogglingBiometricsSettingsOption = false;
      })
      .addCase(toggleBiometricsSettingsThunk.rejected, (state) => {
        state.isTogglingBiometricsSettingsOption = false;
      })
      .addCase(handleBiometricsAppStateChangeThunk.fulfilled, (state, { payload }) => {
        Object.assign(state, payload);
      });
  },
});

export const selectIsBiometricsEnabled = ({ biometrics }: RootState): boolean =>
  biometrics.isBiometricsEnabled;
export const selectBiometricsError = ({ biometrics }: RootState) => biometrics.biometricsError;
export const selectShouldUserBeAuthenticated = ({ biometrics }: RootState): boolean =>
  biometrics.isBiometricsEnabled &&
  (!biometrics.isUserAuthenticated || biometrics.goneToBackgroundAtTimestamp !== null);
