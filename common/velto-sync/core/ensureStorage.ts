// Opens a wallet's labels, gets them space on the relay, and keeps the store in step with them.
import { captureException, err, ok, type Result } from '@korvel/utils';
import { parseStaticSessionId } from '@velto-common/device';
import type { AppDispatch } from '@velto-common/redux-utils';
import type { KorvelDevice, StaticSessionId } from '@velto-common/wallet-types';
import type { VeltoSyncStorage } from '../database/storage';
import type { createEnsureVeltoSyncKeys } from '../keys/ownerKeys';
import {
  type AccountLabelRow,
  type AddressLabelRow,
  type OutputLabelRow,
  veltoSyncDataActions,
  type WalletLabelRow,
} from '../labels/veltoSyncDataSlice';
import type { createEnsureQuota } from '../quota/allocation';
import type { EnsureArguments } from '../service';
import { type EnsureFailure, VeltoSyncUnavailableOnDeviceError } from './errors';
import { createStorageIdFromDeviceStaticSessionId, type StorageId } from './identifiers';
import type { VeltoSyncOwner } from './owner';
import type { SubscriptionStorage, VeltoSyncStorageRepository } from './registries';

type EnsureStorage = (
  ensured: EnsureArguments & {
    /** Labels may be switched off, or the wallet forgotten, while the user looks for his device. */
    isWanted: () => boolean;
  },
) => Promise<Result<VeltoSyncStorage, EnsureFailure>>;

export const createEnsureStorage = ({
  veltoSyncStorageRepository,
  getOwnerHasAllowance,
  getDeviceForStaticSessionId,
  ensureVeltoSyncKeys,
  createVeltoStorage,
  ensureQuota,
  getRelayUrl,
  onWalletOpened,
}: {
  veltoSyncStorageRepository: VeltoSyncStorageRepository;
  getOwnerHasAllowance: (walletDescriptor: string) => boolean;
  getDeviceForStaticSessionId: (id: StaticSessionId) => KorvelDevice | undefined;
  ensureVeltoSyncKeys: ReturnType<typeof createEnsureVeltoSyncKeys>;
  createVeltoStorage: (wallet: {
    veltoSyncOwner: VeltoSyncOwner;
    storageId: StorageId;
  }) => Promise<VeltoSyncStorage>;
  ensureQuota: ReturnType<typeof createEnsureQuota>;
  getRelayUrl: () => string;
  /** The relay knows a wallet by its owner alone. */
  onWalletOpened: (owner: VeltoSyncOwner, id: StaticSessionId) => void;
}): EnsureStorage => {
  const open = async (veltoSyncOwner: VeltoSyncOwner, storageId: StorageId) => {
    try {
      return await createVeltoStorage({ veltoSyncOwner, storageId });
    } catch {
      console.error('labels sync', 'the storage did not open');
      return null;
    }
  };

  return async ({ deviceStaticSessionId, isWriteMode, isWanted }) => {
    const storageId = createStorageIdFromDeviceStaticSessionId(deviceStaticSessionId);
    const { walletDescriptor } = parseStaticSessionId(deviceStaticSessionId);
    const known = veltoSyncStorageRepository.get(storageId);
    if (known && getOwnerHasAllowance(walletDescriptor)) return ok(known);

    const device = getDeviceForStaticSessionId(deviceStaticSessionId);
    if (!device) return err(VeltoSyncUnavailableOnDeviceError());
    const keys = await ensureVeltoSyncKeys({ device });
    if (!keys.success) return keys;
    const { owner, delegatedKey } = keys.payload;
    const storage = isWanted() ? (known ?? (await open(owner, storageId))) : null;
    if (!storage) return err(VeltoSyncUnavailableOnDeviceError());
    const giveUp = async <E>(error: E) => {
      if (!known) await storage.dispose().catch(captureException);
      return err(error);
    };

    const quota = await ensureQuota({ deviceStaticSessionId, delegatedKey, owner, isWriteMode });
    if (!isWanted()) return giveUp(VeltoSyncUnavailableOnDeviceError());
    if (!quota.success && quota.error.type !== 'WriteModeRequiredForAllocation') {
      if (quota.error.type !== 'ProofOfDelegatedSignFailed') return giveUp(quota.error);
      console.error('labels sync quota', quota.error.type);
      return giveUp(VeltoSyncUnavailableOnDeviceError());
    }
    onWalletOpened(owner, deviceStaticSessionId);
    // Without space its labels stay on this phone, until there is one to keep.
    if (quota.success) await storage.updateRelayUrl(getRelayUrl());
    if (!known) veltoSyncStorageRepository.set(storageId, storage);
    return ok(storage);
  };
};

export function createVeltoSyncListener({ dispatch }: { dispatch: AppDispatch }) {
  const toWallet = (id: StaticSessionId) => parseStaticSessionId(id).walletDescriptor;
  const actions = veltoSyncDataActions;
  return {
    onEntityChange: {
      wallets: (_id: StaticSessionId, rows: WalletLabelRow[]) =>
        dispatch(actions.upsertManyWallets(rows)),
      accounts: (id: StaticSessionId, accounts: AccountLabelRow[]) =>
        dispatch(actions.upsertManyAccounts({ walletDescriptor: toWallet(id), accounts })),
      addresses: (id: StaticSessionId, addresses: AddressLabelRow[]) =>
        dispatch(actions.upsertManyAddresses({ walletDescriptor: toWallet(id), addresses })),
      outputs: (id: StaticSessionId, outputs: OutputLabelRow[]) =>
        dispatch(actions.upsertManyOutputs({ walletDescriptor: toWallet(id), outputs })),
    },
    onUnsubscribe: (walletDescriptor: string) =>
      dispatch(actions.clearDataForWallet(walletDescriptor)),
  };
}

export const createEnsureSubscribedStorage =
  ({
    ensureStorage,
    subscriptionStorage,
    veltoSyncListener: { onEntityChange, onUnsubscribe },
  }: {
    ensureStorage: EnsureStorage;
    subscriptionStorage: SubscriptionStorage;
    veltoSyncListener: ReturnType<typeof createVeltoSyncListener>;
  }): EnsureStorage =>
  async (ensured) => {
    const { deviceStaticSessionId: id } = ensured;
    const storageId = createStorageIdFromDeviceStaticSessionId(id);
    const result = await ensureStorage(ensured);
    if (!result.success || subscriptionStorage.has(storageId)) return result;

    const { wallets, accounts, addresses, outputs } = result.payload.data;
    const ends = [
      wallets.subscribe({ onChange: (rows) => onEntityChange.wallets(id, rows) }),
      accounts.subscribe({ onChange: (rows) => onEntityChange.accounts(id, rows) }),
      addresses.subscribe({ onChange: (rows) => onEntityChange.addresses(id, rows) }),
      outputs.subscribe({ onChange: (rows) => onEntityChange.outputs(id, rows) }),
    ];
    const unsubscribe = () => {
      for (const end of ends) end();
      onUnsubscribe(parseStaticSessionId(id).walletDescriptor);
    };
    subscriptionStorage.add({ storageId, unsubscribe });
    return result;
  };
