// What is stored of a wallet goes with it: labels, keys and what the quota manager has said.
import { captureException } from '@korvel/utils';
import { parseStaticSessionId, selectDevices } from '@velto-common/device';
import type { AppDispatch, RootState } from '@velto-common/redux-utils';
import type { StaticSessionId } from '@velto-common/wallet-types';
import { quotaForgotten } from '../quota/quotaManagerSlice';
import type { VeltoSyncService } from '../service';
import { createStorageIdFromDeviceStaticSessionId, type StorageId } from './identifiers';
import { veltoSyncActions } from './veltoSyncSlice';
import type { WalletDirectory } from './walletDirectory';
import type { TurnOffVeltoSyncForWallet } from './walletSync';

export function createForgetWallets({
  dispatch,
  getState,
  keepStorages,
  directory: { getKnown, findWallet },
  turnOffVeltoSyncForWallet,
}: {
  dispatch: AppDispatch;
  getState: () => RootState;
  /** Deletes the stored labels of all wallets but these. */
  keepStorages: (known: readonly StorageId[]) => Promise<void>;
  directory: WalletDirectory;
  turnOffVeltoSyncForWallet: TurnOffVeltoSyncForWallet;
}): Pick<VeltoSyncService, 'forgetWallets' | 'sweep'> {
  const getOwned = () => Object.keys(getState().veltoSync.owners) as StaticSessionId[];
  const deleteOthers = () =>
    keepStorages([...getKnown(), ...getOwned()].map(createStorageIdFromDeviceStaticSessionId));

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
    async forgetWallets(wallets) {
      for (const wallet of wallets) await forgetWallet(wallet).catch(captureException);
      await deleteOthers().catch(captureException);
    },
    async sweep() {
      const known = getKnown();
      // The watch-only accounts at least are there, unless the stored list could not be read. The next
      // start may do better.
      if (!known.length) return;
      for (const deviceStaticId of getOwned())
        if (!known.includes(deviceStaticId))
          dispatch(veltoSyncActions.setVeltoSyncOwner({ deviceStaticId, owner: null }));
      await deleteOthers();
    },
  };
}
