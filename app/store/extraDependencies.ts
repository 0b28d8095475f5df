import type { Reducer, UnknownAction } from '@reduxjs/toolkit';
import { createThunk, type ExtraDependencies } from '@velto-common/redux-utils';
import { forgetBluetoothDeviceThunk } from '@velto-native/bluetooth/bluetoothSlice';

// Other front ends have facilities that the phone has not: these may be used, and do nothing.
const notImplementedThunk = (name: string) =>
  createThunk(`@velto-native/not-implemented/${name}`, (_: unknown) => undefined);
const notImplementedActionType = (name: string) => `@velto-native/not-implemented/${name}`;
const notImplementedAction = (name: string) => (): UnknownAction => ({
  type: notImplementedActionType(name),
});
const notImplementedReducer =
  (_name: string): Reducer =>
  (state) =>
    state;

const fromNames = <Name extends string, T>(names: readonly Name[], make: (name: string) => T) =>
  Object.fromEntries(names.map((name) => [name, make(name)])) as Record<Name, T>;

export const extraDependencies: ExtraDependencies = {
  thunks: {
    forgetBluetoothDevice: forgetBluetoothDeviceThunk,
    fetchAndSaveMetadata: notImplementedThunk('fetchAndSaveMetadata'),
  },
  actions: fromNames(['setAccountAddMetadata', 'onModalCancel', 'openModal'], notImplementedAction),
  actionTypes: {
    ...fromNames(['setDeviceMetadata', 'setDeviceMetadataPasswords'], notImplementedActionType),
    storageLoad: notImplementedActionType('storageLoad'),
  },
  reducers: fromNames(
    [
      'storageLoadBlockchain',
      'storageLoadExplorer',
      'storageLoadAccounts',
      'storageLoadEarnOnboarding',
      'storageLoadTransactions',
      'storageLoadPhishingMetadata',
      'storageLoadHistoricRates',
      'setDeviceMetadataReducer',
      'setDeviceMetadataPasswordsReducer',
      'storageLoadDevices',
      'storageLoadPersistentDeviceData',
      'storageLoadFormDrafts',
      'storageLoadTokenManagement',
      'storageLoadStellarContractTokens',
      'storageLoadWalletSettings',
      'storageLoadBioAuth',
      'storageLoadFlags',
      'storageLoadVeltoSettings',
      'storageLoadReceiveAccounts',
    ],
    notImplementedReducer,
  ),
};
