// Labels of all wallets: on and off, and by which relay.
import { err, ok, type Result } from '@korvel/utils';
import {
  DeviceError,
  PORTFOLIO_TRACKER_DEVICE_STATE,
  parseStaticSessionId,
} from '@velto-common/device';
import type { AppDispatch, RootState } from '@velto-common/redux-utils';
import type { Account, KorvelDevice, StaticSessionId } from '@velto-common/wallet-types';
import type { AccountLabels } from '../labels/selectors';
import { veltoSyncDataActions } from '../labels/veltoSyncDataSlice';
import { veltoSyncQuotaManagerActions } from '../quota/quotaManagerSlice';
import type { EnsureWalletVeltoSyncOn, VeltoSyncService } from '../service';
import type { LabelFailure } from './errors';
import { selectVeltoSyncRelayUrl } from './hosts';
import { createStorageIdFromDeviceStaticSessionId } from './identifiers';
import type { VeltoSyncStorageRepository } from './registries';
import { veltoSyncActions } from './veltoSyncSlice';
import type { TurnOffVeltoSyncForWallet } from './walletSync';

export const createTurnOnVeltoSync =
  ({
    getIsVeltoSyncEnabled,
    getDeviceForStaticSessionId,
    dispatch,
    ensureWalletVeltoSyncOn,
  }: {
    getIsVeltoSyncEnabled: () => boolean;
    getDeviceForStaticSessionId: (id: StaticSessionId) => KorvelDevice | undefined;
    dispatch: AppDispatch;
    ensureWalletVeltoSyncOn: EnsureWalletVeltoSyncOn;
  }): VeltoSyncService['turnOnVeltoSync'] =>
  async ({ deviceStaticSessionId }) => {
    const isConnected =
      !!deviceStaticSessionId && getDeviceForStaticSessionId(deviceStaticSessionId)?.connected;
    if (getIsVeltoSyncEnabled()) return ok(undefined);
    dispatch(veltoSyncActions.updateVeltoSyncEnabled({ isEnabled: true }));
    if (!deviceStaticSessionId || deviceStaticSessionId === PORTFOLIO_TRACKER_DEVICE_STATE)
      return ok(undefined);
    if (!isConnected) {
      const error = DeviceError('Device not connected.');
      dispatch(veltoSyncActions.setVeltoSyncError({ deviceStaticSessionId, error }));
      return ok(undefined);
    }
    const ensured = await ensureWalletVeltoSyncOn({ deviceStaticSessionId, isWriteMode: false });
    return ensured.success ? ok(undefined) : ensured;
  };

type OfAllWallets = { getAllDeviceSessionIds: () => StaticSessionId[] };

export const createTurnOffVeltoSync =
  ({
    getIsVeltoSyncEnabled,
    dispatch,
    getAllDeviceSessionIds,
    turnOffVeltoSyncForWallet,
  }: OfAllWallets & {
    getIsVeltoSyncEnabled: () => boolean;
    dispatch: AppDispatch;
    turnOffVeltoSyncForWallet: TurnOffVeltoSyncForWallet;
  }): VeltoSyncService['turnOffVeltoSync'] =>
  async ({ ensureSettingsPersisted } = {}) => {
    if (!getIsVeltoSyncEnabled()) return;
    dispatch(veltoSyncActions.updateVeltoSyncEnabled({ isEnabled: false }));
    const failures: unknown[] = [];
    // One wallet that can't be closed must not leave the others open.
    for (const deviceStaticSessionId of getAllDeviceSessionIds())
      await turnOffVeltoSyncForWallet({ deviceStaticSessionId }).catch((error) =>
        failures.push(error),
      );
    dispatch(veltoSyncDataActions.clearAll());
    try {
      await ensureSettingsPersisted?.();
    } finally {
      dispatch(veltoSyncQuotaManagerActions.eraseFetchedData());
    }
    if (failures.length) throw failures[0];
  };

type OfStorages = OfAllWallets & { veltoSyncStorageRepository: VeltoSyncStorageRepository };

const getOpenStorages = ({ getAllDeviceSessionIds, veltoSyncStorageRepository }: OfStorages) =>
  [...new Set(getAllDeviceSessionIds().map(createStorageIdFromDeviceStaticSessionId))].flatMap(
    (id) => veltoSyncStorageRepository.get(id) ?? [],
  );

export const createDisconnectAllRelays =
  (dependencies: OfStorages): VeltoSyncService['disconnectAllRelays'] =>
  async () => {
    for (const storage of getOpenStorages(dependencies)) await storage.disconnectRelay();
  };

export const createReconnectAllRelays =
  ({
    getState,
    ...dependencies
  }: OfStorages & { getState: () => RootState }): VeltoSyncService['reconnectAllRelays'] =>
  async ({ isTorEnabled }) => {
    const url = selectVeltoSyncRelayUrl(getState(), isTorEnabled);
    for (const storage of getOpenStorages(dependencies)) await storage.updateRelayUrl(url);
  };

export const createChangeRelayUrl =
  ({
    dispatch,
    reconnectAllRelays,
    getIsTorEnabled,
  }: Pick<VeltoSyncService, 'reconnectAllRelays'> & {
    dispatch: AppDispatch;
    getIsTorEnabled: () => boolean;
  }): VeltoSyncService['changeRelayUrl'] =>
  async ({ relayUrl }) => {
    dispatch(veltoSyncActions.setVeltoSyncRelayUrl({ url: relayUrl }));
    await reconnectAllRelays({ isTorEnabled: getIsTorEnabled() });
  };

export const createDangerouslyWipeAllLabelsFromWallet =
  ({
    getAccounts,
    getWalletLabel,
    getAllLabelsForAccount,
    updateWalletLabel,
    updateAccountLabel,
    updateAddressLabel,
    updateOutputLabel,
  }: VeltoSyncService['labeling'] & {
    getAccounts: () => readonly Account[];
    getWalletLabel: (walletDescriptor: string) => string | null;
    getAllLabelsForAccount: (account: {
      walletDescriptor: string;
      accountDescriptor: string;
      networkSymbol: Account['symbol'];
    }) => AccountLabels;
  }): VeltoSyncService['dangerouslyWipeAllLabelsFromWallet'] =>
  async ({ walletDescriptor }) => {
    const accounts = getAccounts().filter(
      ({ deviceState }) => parseStaticSessionId(deviceState).walletDescriptor === walletDescriptor,
    );
    const [first] = accounts;
    if (!first) return ok(undefined);

    type Update = () => Promise<Result<undefined, LabelFailure>>;
    const updates: Update[] = [];
    const label = null;
    if (getWalletLabel(walletDescriptor) !== null)
      updates.push(() => updateWalletLabel({ deviceStaticSessionId: first.deviceState, label }));
    for (const { deviceState, key, descriptor, symbol } of accounts) {
      const reference = { accountDescriptor: descriptor, networkSymbol: symbol };
      const labels = getAllLabelsForAccount({ walletDescriptor, ...reference });
      const common = { deviceStaticSessionId: deviceState, label };
      if (labels.accountLabel !== null)
        updates.push(() => updateAccountLabel({ ...common, accountKey: key }));
      for (const { address, label: known } of labels.addressLabels)
        if (known !== null)
          updates.push(() => updateAddressLabel({ ...common, ...reference, address }));
      for (const { txId, txTargetId, label: known } of labels.outputLabels)
        if (known !== null)
          updates.push(() => updateOutputLabel({ ...common, ...reference, txId, txTargetId }));
    }
    for (const update of updates) {
      const result = await update();
      if (!result.success) return err(result.error);
    }
    return ok(undefined);
  };
