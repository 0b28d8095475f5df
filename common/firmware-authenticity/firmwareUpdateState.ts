import { createAction, createReducer } from '@reduxjs/toolkit';
import type { RootState } from '@velto-common/redux-utils';

export const FIRMWARE_MODULE_PREFIX = '@common/wallet-core/firmware';

const type = (name: string) => `${FIRMWARE_MODULE_PREFIX}/${name}`;

export const firmwareActions = {
  setStatus: createAction<string>(type('set-update-status')),
  setFirmwareUpdateError: createAction<string | undefined>(type('set-firmware-update-error')),
  setTargetType: createAction<string>(type('set-target-type')),
  setSwitchFirmwareType: createAction<boolean>(type('set-switch-firmware-type')),
  setIsCustomFirmware: createAction<boolean>(type('set-is-custom')),
  resetReducer: createAction(type('reset-reducer')),
  toggleUseDevkit: createAction<boolean>(type('toggle-use-devkit')),
  cacheDevice: createAction<object | undefined>(type('cache-device')),
  setFirmwareChannel: createAction<string>(type('set-firmware-channel')),
};

export type FirmwareState = {
  /** Where releases come from; the device library takes the usual ones when there is none. */
  firmwareChannel?: string;
};

declare module '@velto-common/redux-utils' {
  interface RootState {
    firmware: FirmwareState;
  }
}

export const firmwareReducer = createReducer<FirmwareState>({}, (builder) => {
  builder.addCase(firmwareActions.setFirmwareChannel, (state, { payload }) => {
    state.firmwareChannel = payload;
  });
});

export const selectFirmwareChannel = ({ firmware }: Pick<RootState, 'firmware'>) =>
  firmware.firmwareChannel;

/** The kinds of backup that the app offers, in the order it offers them. */
export const selectBackupTypes = [
  'shamir-single',
  'shamir-advanced',
  '12-words',
  '24-words',
] as const;
