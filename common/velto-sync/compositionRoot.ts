// Makes the one service of labels sync, and wires its parts to each other, the store and the device.
import type { getKorvelConnect } from '@korvel/connect';
import { selectAccounts } from '@velto-common/accounts';
import type { QueuedAnalytics } from '@velto-common/analytics';
import {
  parseStaticSessionId,
  selectDeviceByStaticSessionId,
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
import type { VeltoSyncRelayError } from './core/errors';
import { createForgetWallets } from './core/forgetting';
import { isUsingKorvelServer, selectQuotaManagerUrl, selectVeltoSyncRelayUrl } from './core/hosts';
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
} from './core/veltoSyncSlice';
import { createWalletDirectory } from './core/walletDirectory';
import {
  createEnsureWalletVeltoSyncOn,
  createEnsureWalletVeltoSyncOnUncontrolled,
  createEnsureWalletVeltoSyncOnWithErrorHandler,
  createTurnOffVeltoSyncForWallet,
} from './core/walletSync';
import { createKeys } from './keys/compositionRoot';
import { createCallDevice, type PlatformEncryption } from './keys/platform';
import { selectAllLabelsForAccount, selectVeltoSyncWalletLabel } from './labels/selectors';
import { createLabeling } from './labels/writers';
import { createQuota } from './quota/compositionRoot';
import type { VeltoSyncService } from './service';

export type VeltoSyncInputs = {
  dispatch: AppDispatch;
  getState: () => RootState;
  platformEncryption: PlatformEncryption;
  getKorvelConnect: typeof getKorvelConnect;
  requestDeviceAccess: Services['requestDeviceAccess'];
  analytics?: Pick<QueuedAnalytics, 'report'>;
  createVeltoStorage: Parameters<typeof createEnsureStorage>[0]['createVeltoStorage'];
  keepStorages: Parameters<typeof createForgetWallets>[0]['keepStorages'];
  createVeltoSyncOwner: Parameters<typeof createKeys>[0]['createVeltoSyncOwner'];
  getIsTorEnabled: () => boolean;
  subscribeError: (handler: (error: VeltoSyncRelayError) => Promise<void>) => void;
  veltoSyncUncontrolledErrorHandler: UncontrolledErrorHandler;
  onStorageEnsured: Parameters<typeof createEnsureWalletVeltoSyncOn>[0]['onStorageEnsured'];
};

export function createVeltoSyncCompositionRoot(inputs: VeltoSyncInputs): VeltoSyncService {
  const { dispatch, getState, getIsTorEnabled, veltoSyncUncontrolledErrorHandler } = inputs;
  const veltoSyncStorageRepository = createVeltoSyncStorageRepository();
  const subscriptionStorage = createSubscriptionStorage();
  const walletTurns = createWalletTurns();
  const directory = createWalletDirectory(getState);
  const { getAllDeviceSessionIds, getWalletOfOwner, onWalletOpened } = directory;

  const getDeviceForStaticSessionId = toGetter(getState, selectDeviceByStaticSessionId);
  const getIsVeltoSyncEnabled = toGetter(getState, selectIsVeltoSyncEnabled);
  const getRelayUrl = () => selectVeltoSyncRelayUrl(getState(), getIsTorEnabled());
  const getIsWanted = (wallet: StaticSessionId) =>
    getIsVeltoSyncEnabled() && !!getDeviceForStaticSessionId(wallet);

  /** A phone that can't keep them asks the device each time: no server may be the cause of that. */
  const getHasKeptKeys = (wallet: StaticSessionId) =>
    selectVeltoSyncOwnerForDeviceStaticId(getState(), wallet) !== null;

  const callDevice = createCallDevice(inputs);
  const { ensureDelegatedIdentityKey, ensureVeltoSyncKeys } = createKeys({ ...inputs, callDevice });
  const getIsQuotaNeeded = () =>
    isUsingKorvelServer(getRelayUrl()) || getState().veltoSyncQuotaManager.enforceQuotaManager;
  const quota = createQuota({
    dispatch,
    getState,
    callDevice,
    getQuotaManagerUrl: () => selectQuotaManagerUrl(getState(), getIsTorEnabled()),
    getIsQuotaNeeded,
  });

  // On for one wallet

  const ensureSubscribedStorage = createEnsureSubscribedStorage({
    subscriptionStorage,
    veltoSyncListener: createVeltoSyncListener({ dispatch }),
    ensureStorage: createEnsureStorage({
      veltoSyncStorageRepository,
      getOwnerHasAllowance: quota.getOwnerHasAllowance,
      getDeviceForStaticSessionId,
      ensureVeltoSyncKeys,
      createVeltoStorage: inputs.createVeltoStorage,
      ensureQuota: quota.ensureQuota,
      getRelayUrl,
      onWalletOpened,
    }),
  });
  const { ensureWalletVeltoSyncOn, stopAll } = createWalletRetries({
    ensureWalletVeltoSyncOn: createEnsureWalletVeltoSyncOnWithErrorHandler({
      dispatch,
      getIsWanted,
      ensureWalletVeltoSyncOn: createEnsureWalletVeltoSyncOn({
        getState,
        dispatch,
        walletTurns,
        onStorageEnsured: inputs.onStorageEnsured,
        ensureSubscribedStorage,
      }),
    }),
    getIsWanted: (wallet) =>
      getIsWanted(wallet) &&
      !selectHasDeviceVeltoSyncError(getState(), wallet) &&
      getHasKeptKeys(wallet),
    getIsOnRelay: (wallet) =>
      quota.getOwnerHasAllowance(parseStaticSessionId(wallet).walletDescriptor),
    getIsDeviceNeeded: (wallet) =>
      quota.getLeftDeviceQuota(parseStaticSessionId(wallet).deviceId) === undefined,
  });
  inputs.subscribeError(
    createVeltoSyncInternalErrorHandler({
      getSelectedDevice: toGetter(getState, selectSelectedDevice),
      getWalletOfOwner: (ownerId) => {
        const wallet = getWalletOfOwner(ownerId);
        return wallet && getHasKeptKeys(wallet) ? wallet : undefined;
      },
      getDeviceForStaticSessionId,
      getIsQuotaNeeded,
      getLeftDeviceQuota: quota.getLeftDeviceQuota,
      onNoQuotaLeft: quota.tellOfNoQuotaLeft,
      ensureWalletVeltoSyncOn,
      veltoSyncUncontrolledErrorHandler,
      ensureDelegatedIdentityKey,
      allocateOwnerQuota: quota.allocateOwnerQuota,
      veltoSyncStorageRepository,
    }),
  );
  const labeling = createLabeling({ ...inputs, ensureWalletVeltoSyncOn });

  // Off, and all wallets

  const turnOffVeltoSyncForWallet = createTurnOffVeltoSyncForWallet({
    subscriptionStorage,
    veltoSyncStorageRepository,
    walletTurns,
    dispatch,
  });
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
  const storages = { getAllDeviceSessionIds, veltoSyncStorageRepository };
  const reconnectAllRelays = createReconnectAllRelays({ getState, ...storages });

  return {
    async turnOnVeltoSync(wallet) {
      // What is still being closed would take the new rows along.
      await turningOff;
      return turnOn(wallet);
    },
    turnOffVeltoSync(options) {
      stopAll();
      const turned = turnOff(options).finally(directory.clear);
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
    ...createForgetWallets({ ...inputs, directory, turnOffVeltoSyncForWallet }),
    labeling,
  };
}
