import { selectVisibleDeviceAccounts } from '@velto-common/accounts';
import { parseStaticSessionId, selectDeviceStaticSessionId } from '@velto-common/device';
import {
  createWeakMapSelector,
  type RootState,
  returnStableArrayIfEmpty,
  weakMapMemoize,
} from '@velto-common/redux-utils';
import type { Account, StaticSessionId } from '@velto-common/wallet-types';
import type { NetworkSymbol } from '@velto-networks/core';
import { createVeltoSyncOutputId } from '../core/identifiers';
import type {
  AccountLabelRow,
  AddressLabelRow,
  OutputLabelRow,
  VeltoSyncWalletData,
} from './veltoSyncDataSlice';

type State = Pick<RootState, 'veltoSyncData'>;
type WalletDescriptor = string | null | undefined;

const toWallet = (id: StaticSessionId) => parseStaticSessionId(id).walletDescriptor;

export const selectWalletById = (
  { veltoSyncData }: State,
  walletDescriptor: WalletDescriptor,
): VeltoSyncWalletData | null =>
  (walletDescriptor && veltoSyncData.wallets[walletDescriptor]) || null;

/** The same records give the same list. */
const toRows: <Row>(rows: Record<string, Row>) => Row[] = weakMapMemoize(
  <Row>(rows: Record<string, Row>) => returnStableArrayIfEmpty(Object.values(rows)),
);

const rowsOf = <Name extends 'accounts' | 'addresses' | 'outputs'>(name: Name) => {
  type Row = VeltoSyncWalletData[Name][string];
  return (state: State, walletDescriptor: WalletDescriptor): Row[] => {
    const wallet = selectWalletById(state, walletDescriptor);
    return wallet
      ? toRows(wallet[name] as Record<string, Row>)
      : returnStableArrayIfEmpty<Row>(null);
  };
};

export const selectAllAccountsForWallet = rowsOf('accounts');
export const selectAllAddressesForWallet = rowsOf('addresses');
export const selectAllOutputsForWallet = rowsOf('outputs');

export const selectVeltoSyncWalletLabel = (
  state: State,
  walletDescriptor: WalletDescriptor,
): string | null => selectWalletById(state, walletDescriptor)?.wallet.label ?? null;

type AccountReference = { accountDescriptor: string; networkSymbol: NetworkSymbol };

const isOf =
  ({ accountDescriptor, networkSymbol }: AccountReference) =>
  (row: AccountReference) =>
    row.accountDescriptor === accountDescriptor && row.networkSymbol === networkSymbol;

export const findVeltoSyncAccountLabel = ({
  accounts,
  ...account
}: AccountReference & { accounts: readonly AccountLabelRow[] }) => accounts.find(isOf(account));

export const selectVeltoSyncAccountLabel = (
  state: State,
  walletDescriptor: WalletDescriptor,
  accountDescriptor: string,
  networkSymbol: NetworkSymbol,
): string | null => {
  const accounts = selectAllAccountsForWallet(state, walletDescriptor);
  return findVeltoSyncAccountLabel({ accounts, accountDescriptor, networkSymbol })?.label ?? null;
};

const filterByAccount = <Row extends AccountReference>(
  selectRows: (state: State, walletDescriptor: WalletDescriptor) => Row[],
) =>
  createWeakMapSelector.withTypes<State>()(
    [
      selectRows,
      (_state, _wallet: WalletDescriptor, accountDescriptor: string) => accountDescriptor,
      (_state, _wallet: WalletDescriptor, _account: string, symbol: NetworkSymbol) => symbol,
    ],
    (rows, accountDescriptor, networkSymbol): Row[] =>
      returnStableArrayIfEmpty(rows.filter(isOf({ accountDescriptor, networkSymbol }))),
  );

export const selectVeltoSyncAccountAddressesByAccount = filterByAccount(
  selectAllAddressesForWallet,
);
export const selectVeltoSyncOutputLabelsByAccount = filterByAccount(selectAllOutputsForWallet);

export const selectVeltoSyncAddressLabels = (state: State, id: StaticSessionId) =>
  selectAllAddressesForWallet(state, toWallet(id));
export const selectVeltoSyncOutputLabels = (state: State, id: StaticSessionId) =>
  selectAllOutputsForWallet(state, toWallet(id));

// Long lists ask for each of their rows.
const indexOutputs = weakMapMemoize(
  (rows: readonly OutputLabelRow[]) => new Map(rows.map(({ id, label }) => [id, label])),
);
/** Of the same address in several accounts the first row counts. */
const indexAddresses = weakMapMemoize(
  (rows: readonly AddressLabelRow[]) =>
    new Map([...rows].reverse().map(({ address, label }) => [address, label])),
);

export const selectVeltoSyncAddressLabel = (
  state: State,
  id: StaticSessionId,
  address: string,
): string | null => indexAddresses(selectVeltoSyncAddressLabels(state, id)).get(address) ?? null;

export const selectVeltoSyncOutputLabel = (
  state: State,
  txId: string,
  txTargetId: string,
  id: StaticSessionId,
): string | null =>
  indexOutputs(selectVeltoSyncOutputLabels(state, id)).get(
    createVeltoSyncOutputId(txId, txTargetId),
  ) ?? null;

export type AccountLabels = {
  accountLabel: string | null;
  addressLabels: AddressLabelRow[];
  outputLabels: OutputLabelRow[];
};

const bundleLabels = weakMapMemoize(
  (
    accountLabel: string | null,
    addressLabels: AddressLabelRow[],
    outputLabels: OutputLabelRow[],
  ): AccountLabels => ({ accountLabel, addressLabels, outputLabels }),
);

export const selectAllLabelsForAccount = (
  state: State,
  account: AccountReference & { walletDescriptor: string },
): AccountLabels => {
  const { walletDescriptor, accountDescriptor, networkSymbol } = account;
  const key = [walletDescriptor, accountDescriptor, networkSymbol] as const;
  return bundleLabels(
    selectVeltoSyncAccountLabel(state, ...key),
    selectVeltoSyncAccountAddressesByAccount(state, ...key),
    selectVeltoSyncOutputLabelsByAccount(state, ...key),
  );
};

export const selectVeltoSyncAccounts = (state: State, id?: StaticSessionId | null) =>
  selectAllAccountsForWallet(state, id && toWallet(id));

type LabelledAccount = Account & { label: string | null };

const withLabel = weakMapMemoize(
  (account: Account, label: string | null): LabelledAccount => ({ ...account, label }),
);

const addLabels = weakMapMemoize((accounts: readonly Account[], rows: AccountLabelRow[]) =>
  returnStableArrayIfEmpty(
    accounts.map((account) => {
      const { descriptor: accountDescriptor, symbol: networkSymbol } = account;
      const found = findVeltoSyncAccountLabel({ accounts: rows, accountDescriptor, networkSymbol });
      return withLabel(account, found?.label ?? null);
    }),
  ),
);

export const selectAccountsWithVeltoSyncLabel = (
  state: State,
  accounts: readonly Account[],
  id?: StaticSessionId | null,
): LabelledAccount[] => addLabels(accounts, selectVeltoSyncAccounts(state, id));

export const selectVisibleDeviceAccountsWithVeltoSyncLabel = (state: RootState) =>
  selectAccountsWithVeltoSyncLabel(
    state,
    selectVisibleDeviceAccounts(state),
    selectDeviceStaticSessionId(state),
  );
