// Writes one label into an open storage. Screens see it when the storage tells of it.
import type { Result } from '@korvel/utils';
import { type QueuedAnalytics, veltoSyncLabelCreatedEvent } from '@velto-common/analytics';
import { parseStaticSessionId } from '@velto-common/device';
import { type RootState, toGetter } from '@velto-common/redux-utils';
import { parseAccountKey } from '@velto-common/wallet-utils';
import type { NetworkSymbol } from '@velto-networks/core';
import type { VeltoSyncUpdateError } from '../core/errors';
import type { VeltoSyncStorage } from '../database/storage';
import type {
  AccountLabelData,
  AddressLabelData,
  EnsureWalletVeltoSyncOn,
  LabelUpdater,
  OutputLabelData,
  VeltoSyncService,
  WalletLabelData,
} from '../service';
import {
  selectVeltoSyncAccountLabel,
  selectVeltoSyncAddressLabel,
  selectVeltoSyncOutputLabel,
  selectVeltoSyncWalletLabel,
} from './selectors';

type Analytics = Pick<QueuedAnalytics, 'report'>;
type EntityType = 'wallet' | 'account' | 'receive_address' | 'output';
type Written = Result<undefined, VeltoSyncUpdateError>;
type Labelled = { label: string | null };

export const getLabelAction = (previous?: string | null): 'created' | 'edited' =>
  previous ? 'edited' : 'created';

export function reportLabelEvent(
  analytics: Analytics | undefined,
  entityType: EntityType,
  network: NetworkSymbol | undefined,
  action: 'created' | 'edited',
): void {
  analytics?.report({
    type: veltoSyncLabelCreatedEvent.name,
    payload: { entity_type: entityType, action, ...(network && { network }) },
  });
}

type Writer<Data> = (written: { storage: VeltoSyncStorage; data: Data }) => Written;

const createWriter =
  <Data extends Labelled>(
    analytics: Analytics | undefined,
    entityType: EntityType,
    {
      getPrevious,
      getNetwork,
      write,
    }: {
      getPrevious: (data: Data) => string | null;
      getNetwork?: (data: Data) => NetworkSymbol;
      write: (tables: VeltoSyncStorage['data'], data: Data) => Written;
    },
  ): Writer<Data> =>
  ({ storage, data }) => {
    const previous = getPrevious(data);
    const result = write(storage.data, data);
    if (result.success && data.label)
      reportLabelEvent(analytics, entityType, getNetwork?.(data), getLabelAction(previous));
    return result;
  };

export function createVeltoSyncWriteLabels({
  analytics,
  getState,
}: {
  analytics?: Analytics;
  getState: () => RootState;
}) {
  const getWalletLabel = toGetter(getState, selectVeltoSyncWalletLabel);
  const getAccountLabel = toGetter(getState, selectVeltoSyncAccountLabel);
  const getAddressLabel = toGetter(getState, selectVeltoSyncAddressLabel);
  const getOutputLabel = toGetter(getState, selectVeltoSyncOutputLabel);
  const getNetwork = ({ networkSymbol }: { networkSymbol: NetworkSymbol }) => networkSymbol;
  const toWallet = ({ deviceStaticSessionId }: WalletLabelData) =>
    parseStaticSessionId(deviceStaticSessionId).walletDescriptor;

  return {
    writeWalletLabel: createWriter<WalletLabelData>(analytics, 'wallet', {
      getPrevious: (data) => getWalletLabel(toWallet(data)),
      write: ({ wallets }, data) =>
        wallets.update({ walletDescriptor: toWallet(data), label: data.label }),
    }),
    writeAccountLabel: createWriter<AccountLabelData>(analytics, 'account', {
      getPrevious(data) {
        const { accountDescriptor, networkSymbol } = parseAccountKey(data.accountKey);
        return getAccountLabel(toWallet(data), accountDescriptor, networkSymbol);
      },
      getNetwork: ({ accountKey }) => parseAccountKey(accountKey).networkSymbol,
      write({ accounts }, { accountKey, label }) {
        const { accountDescriptor, networkSymbol } = parseAccountKey(accountKey);
        return accounts.update({ accountDescriptor, networkSymbol, label });
      },
    }),
    writeAddressLabel: createWriter<AddressLabelData>(analytics, 'receive_address', {
      getPrevious: ({ deviceStaticSessionId, address }) =>
        getAddressLabel(deviceStaticSessionId, address),
      getNetwork,
      write: ({ addresses }, { deviceStaticSessionId, ...row }) => addresses.update(row),
    }),
    writeOutputLabel: createWriter<OutputLabelData>(analytics, 'output', {
      getPrevious: ({ txId, txTargetId, deviceStaticSessionId }) =>
        getOutputLabel(txId, txTargetId, deviceStaticSessionId),
      getNetwork,
      write: ({ outputs }, { deviceStaticSessionId, ...row }) => outputs.update(row),
    }),
  };
}

/** A label is a reason to get the wallet space on the relay. */
const createUpdateLabel =
  <Data extends WalletLabelData>(
    ensureWalletVeltoSyncOn: EnsureWalletVeltoSyncOn,
    write: Writer<Data>,
  ): LabelUpdater<Data> =>
  async (data) => {
    const { deviceStaticSessionId } = data;
    const ensured = await ensureWalletVeltoSyncOn({ deviceStaticSessionId, isWriteMode: true });
    return ensured.success ? write({ storage: ensured.payload, data }) : ensured;
  };

export function createLabeling({
  ensureWalletVeltoSyncOn: ensure,
  ...inputs
}: Parameters<typeof createVeltoSyncWriteLabels>[0] & {
  ensureWalletVeltoSyncOn: EnsureWalletVeltoSyncOn;
}): VeltoSyncService['labeling'] {
  const writers = createVeltoSyncWriteLabels(inputs);
  return {
    updateWalletLabel: createUpdateLabel(ensure, writers.writeWalletLabel),
    updateAccountLabel: createUpdateLabel(ensure, writers.writeAccountLabel),
    updateAddressLabel: createUpdateLabel(ensure, writers.writeAddressLabel),
    updateOutputLabel: createUpdateLabel(ensure, writers.writeOutputLabel),
  };
}
