import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { deviceActions, selectSelectedDevice } from '@velto-common/device';
import { createThunk, type RootState } from '@velto-common/redux-utils';

export type NativeFirmwareState = {
  /** The device restarts during an installation: nobody may take that for an arrival. */
  isFirmwareInstallationRunning: boolean;
};

declare module '@velto-common/redux-utils' {
  interface RootState {
    nativeFirmware: NativeFirmwareState;
  }
}

export const nativeFirmwareInitialState: NativeFirmwareState = {
  isFirmwareInstallationRunning: false,
};

export const nativeFirmwareSlice = createSlice({
  name: 'nativeFirmware',
  initialState: nativeFirmwareInitialState,
  reducers: {
    setIsFirmwareInstallationRunning(state, { payload }: PayloadAction<boolean>) {
      state.isFirmwareInstallationRunning = payload;
    },
  },
});

export const nativeFirmwareActions = nativeFirmwareSlice.actions;
export const nativeFirmwareReducer = nativeFirmwareSlice.reducer;
export const selectIsFirmwareInstallationRunning = (state: Pick<RootState, 'nativeFirmware'>) =>
  state.nativeFirmware.isFirmwareInstallationRunning;

/** Keeps the selected device in the list while it restarts, or no longer. */
export const setTemporaryRememberedDeviceThunk = createThunk(
  `${nativeFirmwareSlice.name}/setTemporaryRememberedDevice`,
  (
    { temporaryRemember }: { temporaryRemember: boolean },
    { dispatch, getState, rejectWithValue },
  ) => {
    const device = selectSelectedDevice(getState());
    if (!device) return rejectWithValue('Device not found');
    dispatch(deviceActions.setTemporaryRememberedDevice({ device, temporaryRemember }));
    if (!device.connected && device.temporaryRemember && !temporaryRemember)
      dispatch(deviceActions.forgetDevice({ device }));
    return undefined;
  },
);
