import type { getKorvelConnect as GetKorvelConnect } from '@korvel/connect';
import {
  createStakingCompositionRoot,
  createStakingDeviceAccess,
} from '@velto-common/earn-staking';
import type { AppDispatch } from '@velto-common/redux-utils';
import { requestPrioritizedDeviceAccess } from '@velto-native/device-access';

type Dependencies = { dispatch: AppDispatch; getKorvelConnect: typeof GetKorvelConnect };

/** Waits its turn like every other call on the device. */
async function runWithDeviceMutex<T>(call: () => Promise<T>): Promise<T> {
  const access = await requestPrioritizedDeviceAccess(call);
  if (access.success) return access.payload;
  const { error } = access;
  throw (error as unknown) instanceof Error ? error : new Error(String(error));
}

export const createStakingServices = ({ dispatch, getKorvelConnect }: Dependencies) =>
  createStakingCompositionRoot({
    dispatch,
    platform: 'mobile',
    deviceAccess: createStakingDeviceAccess({
      getKorvelConnect,
      runStakingDeviceCall: runWithDeviceMutex,
    }),
  });
