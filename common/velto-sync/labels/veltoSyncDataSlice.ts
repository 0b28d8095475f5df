// What screens see of the labels: a copy of each wallet's storage, filled anew whenever it is opened.
import { createSlice, isDraft, original, type PayloadAction } from '@reduxjs/toolkit';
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
type VeltoSyncDataState = { wallets: Record<string, VeltoSyncWalletData> };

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

/** A storage delivers all its rows after each change. Their ids tell everything of them but the label. */
function upsert<Row extends Labelled>(
  rows: Record<string, Row>,
  delivered: readonly Row[],
  getId: (row: Row) => string,
) {
  const known = isDraft(rows) ? (original(rows as object) as typeof rows) : rows;
  for (const row of delivered) {
    const id = getId(row);
    if (known[id]?.label !== row.label) rows[id] = row;
  }
}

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
      upsert(accounts, payload.accounts, accountIdOf);
    },
    upsertManyAddresses(
      state,
      { payload }: PayloadAction<OfWallet & { addresses: AddressLabelRow[] }>,
    ) {
      const { addresses } = entryOf(state, payload.walletDescriptor);
      upsert(addresses, payload.addresses, (row) =>
        createVeltoSyncAddressId(row.address, accountIdOf(row)),
      );
    },
    upsertManyOutputs(state, { payload }: PayloadAction<OfWallet & { outputs: OutputLabelRow[] }>) {
      const { outputs } = entryOf(state, payload.walletDescriptor);
      upsert(outputs, payload.outputs, ({ id }) => id);
    },
    clearDataForWallet({ wallets }, { payload }: PayloadAction<string>) {
      delete wallets[payload];
    },
    clearAll: () => veltoSyncDataInitialState,
  },
});

export const veltoSyncDataReducer = veltoSyncDataSlice.reducer;
export const veltoSyncDataActions = veltoSyncDataSlice.actions;
