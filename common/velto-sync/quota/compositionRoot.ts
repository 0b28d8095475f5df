import { selectDeviceByStaticSessionId } from '@velto-common/device';
import { type AppDispatch, type RootState, toGetter } from '@velto-common/redux-utils';
import { addToastOnceThunk } from '@velto-common/toast-notifications';
import type { CallDevice } from '../keys/platform';
import {
  createAllocateOwnerQuota,
  createEnsureDeviceHasQuota,
  createEnsureOwnerHasAllocatedQuota,
  createEnsureQuota,
  createRegisterDevice,
} from './allocation';
import {
  createCheckStorageByOwnerIdFetch,
  createCheckStorageByPublicKeyFetch,
  createPrepareChallengeSessionFetch,
  createQuotaManagerFetch,
  createRegisterDeviceFetch,
  createTransferStorageFetch,
  generateSessionId,
} from './client';
import {
  selectOwnerAllowance,
  selectRegisteredDeviceQuota,
  veltoSyncQuotaManagerActions,
} from './quotaManagerSlice';

type Inputs = {
  dispatch: AppDispatch;
  getState: () => RootState;
  callDevice: CallDevice;
  getQuotaManagerUrl: () => string;
  /** A relay of the user's own gives space to whom it wants: the maker needn't hear of it. */
  getIsQuotaNeeded: () => boolean;
};

export function createQuota({
  dispatch,
  getState,
  callDevice,
  getQuotaManagerUrl,
  getIsQuotaNeeded,
}: Inputs) {
  const getDeviceQuota = toGetter(getState, selectRegisteredDeviceQuota);
  const getLeftDeviceQuota = (deviceId: string) => getDeviceQuota(deviceId)?.unspentStorageSize;
  const getOwnerHasAllowance = (walletDescriptor: string) =>
    !getIsQuotaNeeded() || selectOwnerAllowance(getState(), walletDescriptor) > 0;

  const fetching = {
    quotaManagerFetch: createQuotaManagerFetch({
      getQuotaManagerUrl,
      fetch: (...request) => globalThis.fetch(...request),
    }),
  };
  const prepareChallengeSessionFetch = createPrepareChallengeSessionFetch({
    ...fetching,
    generateSessionId,
  });
  const allocateOwnerQuota = createAllocateOwnerQuota({
    getLeftDeviceQuota,
    prepareChallengeSessionFetch,
    transferStorageFetch: createTransferStorageFetch({ ...fetching, dispatch }),
  });

  return {
    getLeftDeviceQuota,
    getOwnerHasAllowance,
    allocateOwnerQuota,
    ensureQuota: createEnsureQuota({
      getDeviceForStaticSessionId: toGetter(getState, selectDeviceByStaticSessionId),
      getHasDeviceRegisteredAndOwnerHasAllowance: (deviceId, walletDescriptor) =>
        !getIsQuotaNeeded() ||
        (!!getDeviceQuota(deviceId) && getOwnerHasAllowance(walletDescriptor)),
      ensureDeviceHasQuota: createEnsureDeviceHasQuota({
        checkStorageByPublicKeyFetch: createCheckStorageByPublicKeyFetch(fetching),
        getLeftDeviceQuota,
        registerDevice: createRegisterDevice({
          prepareChallengeSessionFetch,
          registerDeviceFetch: createRegisterDeviceFetch(fetching),
          callDevice,
          dispatch,
        }),
        dispatch,
      }),
      ensureOwnerHasAllocatedQuota: createEnsureOwnerHasAllocatedQuota({
        checkStorageByOwnerIdFetch: createCheckStorageByOwnerIdFetch(fetching),
        allocateOwnerQuota,
        dispatch,
      }),
    }),
    /** Once for each device: the user can do nothing about it but clear labels. */
    tellOfNoQuotaLeft(deviceId: string) {
      if (getDeviceQuota(deviceId)?.dismissedNoQuotaLeftWarning) return;
      dispatch(addToastOnceThunk({ type: 'velto-sync-no-quota-left' }));
      dispatch(veltoSyncQuotaManagerActions.noQuotaLeftWarningDismissed({ deviceId }));
    },
  };
}
