import { selectDeviceByStaticSessionId } from '@velto-common/device';
import { type AppDispatch, type RootState, toGetter } from '@velto-common/redux-utils';
import { selectVeltoSyncOwnerForDeviceStaticId } from '../core/veltoSyncSlice';
import { delegatedIdentityKeyCompositionRoot } from './delegatedIdentity';
import {
  createEnsureVeltoSyncKeys,
  createEnsureVeltoSyncOwner,
  createLoadVeltoSyncOwnerFromState,
  createRetrieveVeltoSyncOwner,
  createSaveVeltoSyncOwner,
} from './ownerKeys';
import type { CallDevice, PlatformEncryption } from './platform';

type Inputs = {
  dispatch: AppDispatch;
  getState: () => RootState;
  platformEncryption: PlatformEncryption;
  callDevice: CallDevice;
  createVeltoSyncOwner: Parameters<typeof createRetrieveVeltoSyncOwner>[0]['createVeltoSyncOwner'];
};

export function createKeys({ createVeltoSyncOwner, ...inputs }: Inputs) {
  const { dispatch, getState, callDevice } = inputs;
  const { ensureDelegatedIdentityKey } = delegatedIdentityKeyCompositionRoot(inputs);
  const ensureVeltoSyncOwner = createEnsureVeltoSyncOwner({
    loadVeltoSyncOwnerFromState: createLoadVeltoSyncOwnerFromState({
      ...inputs,
      getDeviceVeltoSyncOwner: toGetter(getState, selectVeltoSyncOwnerForDeviceStaticId),
    }),
    retrieveVeltoSyncOwner: createRetrieveVeltoSyncOwner({ callDevice, createVeltoSyncOwner }),
    saveVeltoSyncOwner: createSaveVeltoSyncOwner(inputs),
  });
  return {
    ensureDelegatedIdentityKey,
    ensureVeltoSyncKeys: createEnsureVeltoSyncKeys({
      ensureDelegatedIdentityKey,
      getDeviceForStaticSessionId: toGetter(getState, selectDeviceByStaticSessionId),
      ensureVeltoSyncOwner,
      dispatch,
    }),
  };
}
