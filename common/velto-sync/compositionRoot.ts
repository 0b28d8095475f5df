// Makes the one service of labels sync, and wires its parts to each other, the store and the device.
import type { getKorvelConnect as GetKorvelConnect } from '@korvel/connect';
import { captureException, type Result } from '@korvel/utils';
import { selectAccounts } from '@velto-common/accounts';
import type { QueuedAnalytics } from '@velto-common/analytics';
import {
  parseStaticSessionId,
  selectDeviceByStaticSessionId,
  selectDevices,
  selectSelectedDevice,
} from '@velto-common/device';
import {
  type AppDispatch,
  type RootState,
  type Services,
  toGetter,
} from '@velto-common/redux-utils';
import type { StaticSessionId } from '@velto-common/wallet-types';
import {
  createChangeRelayUrl,
  createDangerouslyWipeAllLabelsFromWallet,
  createDisconnectAllRelays,
  createReconnectAllRelays,
  createTurnOffVeltoSync,
  createTurnOnVeltoSync,
} from './core/control';
import {
  createEnsureStorage,
  createEnsureSubscribedStorage,
  createVeltoSyncListener,
} from './core/ensureStorage';
import type { CreateVeltoSyncOwnerError, VeltoSyncRelayError } from './core/errors';
import { isUsingKorvelServer, selectQuotaManagerUrl, selectVeltoSyncRelayUrl } from './core/hosts';
import {
  createStorageIdFromDeviceStaticSessionId,
  type StorageId,
  type VeltoSyncOwnerId,
} from './core/identifiers';
import type { VeltoSyncOwner } from './core/owner';
import {
  createSubscriptionStorage,
  createVeltoSyncStorageRepository,
  createWalletTurns,
} from './core/registries';
import {
  createVeltoSyncInternalErrorHandler,
  type UncontrolledErrorHandler,
} from './core/relayErrors';
import { createWalletRetries } from './core/retries';
import {
  selectHasDeviceVeltoSyncError,
  selectIsVeltoSyncEnabled,
  selectVeltoSyncOwnerForDeviceStaticId,
  veltoSyncActions,
} from './core/veltoSyncSlice';
import {
  createEnsureWalletVeltoSyncOn,
  createEnsureWalletVeltoSyncOnUncontrolled,
  createEnsureWalletVeltoSyncOnWithErrorHandler,
  createTurnOffVeltoSyncForWallet,
} from './core/walletSync';
import type { VeltoSyncStorage } from './database/storage';
import { delegatedIdentityKeyCompositionRoot } from './keys/delegatedIdentity';
import {
  createEnsureVeltoSyncKeys,
  createEnsureVeltoSyncOwner,
  createLoadVeltoSyncOwnerFromState,
  createRetrieveVeltoSyncOwner,
  createSaveVeltoSyncOwner,
} from './keys/ownerKeys';
import { createCallDevice, type PlatformEncryption } from './keys/platform';
import { selectAllLabelsForAccount, selectVeltoSyncWalletLabel } from './labels/selectors';
import { createUpdateLabel, createVeltoSyncWriteLabels } from './labels/writers';
import { createQuota } from './quota/compositionRoot';
import { quotaForgotten } from './quota/quotaManagerSlice';
import type { VeltoSyncService } from './service';

export type VeltoSyncInputs = {
  dispatch: AppDispatch;
  getState: () => RootState;
  platformEncryption: PlatformEncryption;
  getKorvelConnect: typeof GetKorvelConnect;
  requestDeviceAccess: Services['requestDeviceAccess'];
  analytics?: Pick<QueuedAnalytics, 'report'>;
  createVeltoStorage: (wallet: {
    veltoSyncOwner: VeltoSyncOwner;
    storageId: StorageId;
  }) => Promise<VeltoSyncStorage>;
  /** Deletes the stored labels of all wallets but these. */
  keepStorages: (known: readonly StorageId[]) => Promise<void>;
  createVeltoSyncOwner: (answer: {
    data: string;
  }) => Result<VeltoSyncOwner, ReturnType<typeof CreateVeltoSyncOwnerError>>;
  getIsTorEnabled: () => boolean;
  subscribeError: (handler: (error: VeltoSyncRelayError) => Promise<void>) => void;
  veltoSyncUncontrolledErrorHandler: UncontrolledErrorHandler;
  onStorageEnsured: Parameters<typeof createEnsureWalletVeltoSyncOn>[0]['onStorageEnsured'];
};

export function createVeltoSyncCompositionRoot(inputs: VeltoSyncInputs): VeltoSyncService {
  const { dispatch, getState, platformEncryption, getIsTorEnabled } = inputs;
  const { veltoSyncUncontrolledErrorHandler, createVeltoStorage } = inputs;
  const veltoSyncStorageRepository = createVeltoSyncStorageRepository();
  const subscriptionStorage = createSubscriptionStorage();
  const walletTurns = createWalletTurns();
  const openedByOwner = new Map<VeltoSyncOwnerId, StaticSessionId>();
  const callDevice = createCallDevice(inputs);

  const getDeviceForStaticSessionId = toGetter(getState, selectDeviceByStaticSessionId);
  const getIsVeltoSyncEnabled = toGetter(getState, selectIsVeltoSyncEnabled);
  const getRelayUrl = () => selectVeltoSyncRelayUrl(getState(), getIsTorEnabled());
  // Also those whose device was forgotten while they were open.
  const getAllDeviceSessionIds = () => [
    ...new Set([
      ...selectDevices(getState()).flatMap(({ state }) => state?.staticSessionId ?? []),
      ...(Object.keys(getState().veltoSync.owners) as StaticSessionId[]),
      ...openedByOwner.values(),
    ]),
  ];

  /** Two devices with the same words have the same wallets. */
  const findWallet = (walletDescriptor: string) =>
    selectDevices(getState())
      .map(({ state }) => state?.staticSessionId)
      .find((id) => id && parseStaticSessionId(id).walletDescriptor === walletDescriptor);

  const { ensureDelegatedIdentityKey } = delegatedIdentityKeyCompositionRoot({
    dispatch,
    getState,
    platformEncryption,
    callDevice,
  });
  const ensureVeltoSyncKeys = createEnsureVeltoSyncKeys({
    ensureDelegatedIdentityKey,
    getDeviceForStaticSessionId,
    dispatch,
    ensureVeltoSyncOwner: createEnsureVeltoSyncOwner({
      loadVeltoSyncOwnerFromState: createLoadVeltoSyncOwnerFromState({
        dispatch,
        platformEncryption,
        getDeviceVeltoSyncOwner: toGetter(getState, selectVeltoSyncOwnerForDeviceStaticId),
      }),
      retrieveVeltoSyncOwner: createRetrieveVeltoSyncOwner({
        callDevice,
        createVeltoSyncOwner: inputs.createVeltoSyncOwner,
      }),
      saveVeltoSyncOwner: createSaveVeltoSyncOwner({ dispatch, platformEncryption }),
    }),
  });

  const quota = createQuota({
    dispatch,
    getState,
    callDevice,
    getQuotaManagerUrl: () => selectQuotaManagerUrl(getState(), getIsTorEnabled()),
    getIsQuotaNeeded: () =>
      isUsingKorvelServer(getRelayUrl()) || getState().veltoSyncQuotaManager.enforceQuotaManager,
  });

  const handleRelayError = createVeltoSyncInternalErrorHandler({
    getSelectedDevice: toGetter(getState, selectSelectedDevice),
    getWalletOfOwner(ownerId) {
      const opened = openedByOwner.get(ownerId);
      return opened && findWallet(parseStaticSessionId(opened).walletDescriptor);
    },
    getDeviceForStaticSessionId,
    getLeftDeviceQuota: quota.getLeftDeviceQuota,
    onNoQuotaLeft: quota.tellOfNoQuotaLeft,
    veltoSyncUncontrolledErrorHandler,
    ensureDelegatedIdentityKey,
    allocateOwnerQuota: quota.allocateOwnerQuota,
    veltoSyncStorageRepository,
  });
  inputs.subscribeError(handleRelayError);

  const getIsWanted = (wallet: StaticSessionId) =>
    getIsVeltoSyncEnabled() && !!getDeviceForStaticSessionId(wallet);
  const ensureOnce = createEnsureWalletVeltoSyncOnWithErrorHandler({
    dispatch,
    getIsWanted,
    ensureWalletVeltoSyncOn: createEnsureWalletVeltoSyncOn({
      getState,
      dispatch,
      walletTurns,
      onStorageEnsured: inputs.onStorageEnsured,
      ensureSubscribedStorage: createEnsureSubscribedStorage({
        subscriptionStorage,
        veltoSyncListener: createVeltoSyncListener({ dispatch }),
        ensureStorage: createEnsureStorage({
          veltoSyncStorageRepository,
          getOwnerHasAllowance: quota.getOwnerHasAllowance,
          getDeviceForStaticSessionId,
          ensureVeltoSyncKeys,
          createVeltoStorage,
          ensureQuota: quota.ensureQuota,
          getRelayUrl,
          onWalletOpened: ({ ownerId }, wallet) => void openedByOwner.set(ownerId, wallet),
        }),
      }),
    }),
  });

  const { ensureWalletVeltoSyncOn, stopAll } = createWalletRetries({
    ensureWalletVeltoSyncOn: ensureOnce,
    getIsWanted: (wallet) =>
      getIsWanted(wallet) && !selectHasDeviceVeltoSyncError(getState(), wallet),
    getIsOnRelay: (wallet) =>
      quota.getOwnerHasAllowance(parseStaticSessionId(wallet).walletDescriptor),
  });

  const turnOffVeltoSyncForWallet = createTurnOffVeltoSyncForWallet({
    subscriptionStorage,
    veltoSyncStorageRepository,
    walletTurns,
    dispatch,
  });

  const writers = createVeltoSyncWriteLabels({ analytics: inputs.analytics, getState });
  const labeling: VeltoSyncService['labeling'] = {
    updateWalletLabel: createUpdateLabel({
      ensureWalletVeltoSyncOn,
      write: writers.writeWalletLabel,
    }),
    updateAccountLabel: createUpdateLabel({
      ensureWalletVeltoSyncOn,
      write: writers.writeAccountLabel,
    }),
    updateAddressLabel: createUpdateLabel({
      ensureWalletVeltoSyncOn,
      write: writers.writeAddressLabel,
    }),
    updateOutputLabel: createUpdateLabel({
      ensureWalletVeltoSyncOn,
      write: writers.writeOutputLabel,
    }),
  };

  const storages = { getAllDeviceSessionIds, veltoSyncStorageRepository };
  const reconnectAllRelays = createReconnectAllRelays({ getState, ...storages });
  const turnOff = createTurnOffVeltoSync({
    getIsVeltoSyncEnabled,
    dispatch,
    getAllDeviceSessionIds,
    turnOffVeltoSyncForWallet,
  });
  const turnOn = createTurnOnVeltoSync({
    getIsVeltoSyncEnabled,
    getDeviceForStaticSessionId,
    dispatch,
    ensureWalletVeltoSyncOn,
  });
  let turningOff: Promise<unknown> = Promise.resolve();

  const sweep = () =>
    inputs.keepStorages(
      selectDevices(getState()).flatMap(({ state }) =>
        state?.staticSessionId
          ? createStorageIdFromDeviceStaticSessionId(state.staticSessionId)
          : [],
      ),
    );

  async function forgetWallet(deviceStaticSessionId: StaticSessionId) {
    const { walletDescriptor, deviceId } = parseStaticSessionId(deviceStaticSessionId);
    const isOpenElsewhere = findWallet(walletDescriptor) !== undefined;
    const isDeviceKnown = selectDevices(getState()).some(({ id }) => id === deviceId);
    dispatch(veltoSyncActions.resetVeltoSyncError({ deviceStaticSessionId }));
    dispatch(
      quotaForgotten({
        walletDescriptor: isOpenElsewhere ? undefined : walletDescriptor,
        deviceId: isDeviceKnown ? undefined : deviceId,
      }),
    );
    if (isOpenElsewhere) {
      const forgotten = { deviceStaticId: deviceStaticSessionId, owner: null };
      dispatch(veltoSyncActions.setVeltoSyncOwner(forgotten));
    } else await turnOffVeltoSyncForWallet({ deviceStaticSessionId });
  }

  return {
    async turnOnVeltoSync(wallet) {
      // What is still being closed would take the new rows along.
      await turningOff;
      return turnOn(wallet);
    },
    turnOffVeltoSync(options) {
      stopAll();
      const turned = turnOff(options).finally(() => openedByOwner.clear());
      turningOff = turned.catch(() => {});
      return turned;
    },
    changeRelayUrl: createChangeRelayUrl({ dispatch, reconnectAllRelays, getIsTorEnabled }),
    disconnectAllRelays: createDisconnectAllRelays(storages),
    reconnectAllRelays,
    dangerouslyWipeAllLabelsFromWallet: createDangerouslyWipeAllLabelsFromWallet({
      getAccounts: toGetter(getState, selectAccounts),
      getWalletLabel: toGetter(getState, selectVeltoSyncWalletLabel),
      getAllLabelsForAccount: toGetter(getState, selectAllLabelsForAccount),
      ...labeling,
    }),
    ensureWalletVeltoSyncOn,
    ensureWalletVeltoSyncOnUncontrolled: createEnsureWalletVeltoSyncOnUncontrolled({
      ensureWalletVeltoSyncOn,
      getDeviceForStaticSessionId,
      veltoSyncUncontrolledErrorHandler,
    }),
    async forgetWallets(wallets) {
      for (const wallet of wallets) await forgetWallet(wallet).catch(captureException);
      await sweep().catch(captureException);
    },
    sweep,
    labeling,
  };
}
