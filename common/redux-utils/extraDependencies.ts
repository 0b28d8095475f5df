import type { Reducer, UnknownAction } from '@reduxjs/toolkit';

type ActionTypeName = 'storageLoad' | 'setDeviceMetadata' | 'setDeviceMetadataPasswords';
type ActionName = 'setAccountAddMetadata' | 'onModalCancel' | 'openModal';
type ReducerName =
  | 'storageLoadBlockchain'
  | 'storageLoadExplorer'
  | 'storageLoadAccounts'
  | 'storageLoadEarnOnboarding'
  | 'storageLoadTransactions'
  | 'storageLoadPhishingMetadata'
  | 'storageLoadHistoricRates'
  | 'setDeviceMetadataReducer'
  | 'setDeviceMetadataPasswordsReducer'
  | 'storageLoadDevices'
  | 'storageLoadPersistentDeviceData'
  | 'storageLoadFormDrafts'
  | 'storageLoadTokenManagement'
  | 'storageLoadStellarContractTokens'
  | 'storageLoadWalletSettings'
  | 'storageLoadBioAuth'
  | 'storageLoadFlags'
  | 'storageLoadVeltoSettings'
  | 'storageLoadReceiveAccounts';

type CommandCreator<Argument> = (
  argument: Argument,
  // biome-ignore lint/suspicious/noExplicitAny: any command fits here, whatever it asks of the store
) => (dispatch: any, getState: any, extra: any) => unknown;

/** Facilities of other front ends, for slices and commands that serve them all. */
export type FrontEndFacilities = {
  thunks: {
    forgetBluetoothDevice: CommandCreator<{
      bluetoothId: string;
      skipToggleModalConnection?: boolean;
      isOsUnpairingFinished?: boolean;
      skipDisconnect?: boolean;
    }>;
    fetchAndSaveMetadata: CommandCreator<unknown>;
  };
  actions: Record<ActionName, (payload?: unknown) => UnknownAction>;
  actionTypes: Record<ActionTypeName, string>;
  // biome-ignore lint/suspicious/noExplicitAny: each serves the state of another slice
  reducers: Record<ReducerName, Reducer<any, UnknownAction>>;
};
