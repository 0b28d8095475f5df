// A door of its own, so that state can be put together without any screen.
import type { PayloadAction } from '@reduxjs/toolkit';
import {
  BLUETOOTH_PREFIX,
  type BluetoothState,
  bluetoothActions,
  prepareBluetoothReducerCreator,
  prepareInitialState,
} from '@velto-common/bluetooth';
import { createSliceWithExtraDeps, createThunk, type RootState } from '@velto-common/redux-utils';

export const bluetoothInitialState: BluetoothState = {
  ...prepareInitialState(),
  permissionStatus: 'unavailable',
};

const slice = createSliceWithExtraDeps({
  name: 'bluetooth',
  initialState: bluetoothInitialState,
  reducers: {
    updatePermissionStatus(state, { payload }: PayloadAction<string>) {
      // A check can't tell that the user has refused for good: it says "denied" then.
      if (state.permissionStatus !== 'blocked' || payload !== 'denied')
        state.permissionStatus = payload;
    },
  },
  extraReducers: (builder, extra) => {
    builder.addDefaultCase(prepareBluetoothReducerCreator()(extra));
  },
});

export const { updatePermissionStatus } = slice.actions;
export const prepareBluetoothReducer = slice.prepareReducer;

export const selectBluetoothPermissionStatus = ({ bluetooth }: RootState) =>
  bluetooth.permissionStatus;

type ForgetOptions = {
  bluetoothId: string;
  skipToggleModalConnection?: boolean;
  isOsUnpairingFinished?: boolean;
  skipDisconnect?: boolean;
};

/** An app can't remove a pairing from the phone: the user has to be asked to. */
export const forgetBluetoothDeviceThunk = createThunk(
  `${BLUETOOTH_PREFIX}/forgetBluetoothDevice`,
  ({ isOsUnpairingFinished }: ForgetOptions, { dispatch }) => {
    dispatch(bluetoothActions.setIsDeviceOsUnpairingRequired(!isOsUnpairingFinished));
  },
);
