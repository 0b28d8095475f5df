import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { RootState } from '@velto-common/redux-utils';

export type DeviceOnboardingState = { wasDeviceOnboardingCancelled: boolean };

declare module '@velto-common/redux-utils' {
  interface RootState {
    deviceOnboarding: DeviceOnboardingState;
  }
}

export const deviceOnboardingSliceInitialState: DeviceOnboardingState = {
  wasDeviceOnboardingCancelled: false,
};

const deviceOnboardingSlice = createSlice({
  name: 'deviceOnboarding',
  initialState: deviceOnboardingSliceInitialState,
  reducers: {
    setWasDeviceOnboardingCancelled(state, { payload }: PayloadAction<boolean>) {
      state.wasDeviceOnboardingCancelled = payload;
    },
  },
});

export const deviceOnboardingReducer = deviceOnboardingSlice.reducer;
export const { setWasDeviceOnboardingCancelled } = deviceOnboardingSlice.actions;
export const selectWasDeviceOnboardingCancelled = (state: Pick<RootState, 'deviceOnboarding'>) =>
  state.deviceOnboarding.wasDeviceOnboardingCancelled;
