// What screens see of the labels: a copy of each wallet's storage, filled anew whenever it is opened.
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { NetworkSymbol } from '@velto-networks/core';
import { createVeltoSyncAccountId, createVeltoSyncAddressId } from '../core/identifiers';

type OfAccount = { accountDescriptor: string; networkSymbol: NetworkSymbol };
/** A label that was cleared is null, and its row stays. */
type Labelled = { label: string | null };

export type WalletLabelRow = Labelled & { walletDescriptor: string };
export type AccountLabelRow = Labelled & OfAccount;
export type AddressLabelRow = Labelled & OfAccount & { address: string };
export type OutputLabelRow = Labelled &
  OfAccount & {
    /** Of the two below: see `createVeltoSyncOutputId`. */
    id: string;
    txId: string;
    txTargetId: string;
  };

export type VeltoSyncWalletData = {
  wallet: Labelled;
  accounts: Record<string, AccountLabelRow>;
  addresses: Record<string, AddressLabelRow>;
  outputs: Record<string, OutputLabelRow>;
};
export type VeltoSyncDataState = { wallets: Record<string, VeltoSyncWalletData> };

declare module '@velto-common/redux-utils' {
  interface RootState {
    veltoSyncData: VeltoSyncDataState;
  }
}

export const veltoSyncDataInitialState: VeltoSyncDataState = { wallets: {} };

function entryOf({ wallets }: VeltoSyncDataState, walletDescriptor: string): VeltoSyncWalletData {
  wallets[walletDescriptor] ??= {
    wallet: { label: null },
    accounts: {},
    addresses: {},
    outputs: {},
  };
  return wallets[walletDescriptor];
}

type OfWallet = { walletDescriptor: string };

const accountIdOf = ({ accountDescriptor, networkSymbol }: OfAccount) =>
  createVeltoSyncAccountId(accountDescriptor, networkSymbol);

const veltoSyncDataSlice = createSlice({
  name: '@velto/velto-sync-data',
  initialState: veltoSyncDataInitialState,
  reducers: {
    upsertManyWallets(state, { payload }: PayloadAction<WalletLabelRow[]>) {
      for (const { walletDescriptor, label } of payload)
        entryOf(state, walletDescriptor).wallet.label = label;
    },
    upsertManyAccounts(
      state,
      { payload }: PayloadAction<OfWallet & { accounts: AccountLabelRow[] }>,
    ) {
      const { accounts } = entryOf(state, payload.walletDescriptor);
      for (const row of payload.accounts) accounts[accountIdOf(row)] = row;
    },
    upsertManyAddresses(
      state,
      { payload }: PayloadAction<OfWallet & { addresses: AddressLabelRow[] }>,
    ) {
      const { addresses } = entryOf(state, payload.walletDescriptor);
      for (const row of payload.addresses)
        addresses[createVeltoSyncAddressId(row.address, accountIdOf(row))] = row;
    },
    upsertManyOutputs(state, { payload }: PayloadAction<OfWallet & { outputs: OutputLabelRow[] }>) {
      const { outputs } = entryOf(state, payload.walletDescriptor);
      for (const row of payload.outputs) outputs[row.id] = row;
    },
    clearDataForWallet({ wallets }, { payload }: PayloadAction<string>) {
      delete wallets[payload];
    },
    clearAll: () => veltoSyncDataInitialState,
  },
});

export const veltoSyncDataReducer = veltoSyncDataSlice.reducer;
export const veltoSyncDataActions = veltoSyncDataSlice.actions;
