// What the quota manager has granted: a budget to each device, and of that some space to each wallet.
import { createAction, createReducer } from '@reduxjs/toolkit';
import type { RootState } from '@velto-common/redux-utils';

export const QUOTA_MANAGER_PREFIX = '@velto/quota-manager';

export type RegisteredDeviceQuota = {
  deviceId: string;
  totalStorageSize: number;
  unspentStorageSize: number;
  dismissedNoQuotaLeftWarning: boolean;
};
export type OwnerAllowance = { walletDescriptor: string; totalSpace: number };

export type QuotaManagerState = {
  baseUrl: string | null;
  /** Asks the quota manager also where a relay of the user's own needs none. */
  enforceQuotaManager: boolean;
  registeredDevices: RegisteredDeviceQuota[];
  ownersAllowance: OwnerAllowance[];
};

declare module '@velto-common/redux-utils' {
  interface RootState {
    veltoSyncQuotaManager: QuotaManagerState;
  }
}

export const quotaManagerInitialState: QuotaManagerState = {
  baseUrl: null,
  enforceQuotaManager: false,
  registeredDevices: [],
  ownersAllowance: [],
};

const type = (name: string) => `${QUOTA_MANAGER_PREFIX}/${name}`;
type DeviceSizes = Omit<RegisteredDeviceQuota, 'dismissedNoQuotaLeftWarning'>;

export const quotaManagerDeviceUnspentStorageFetched = createAction<
  Pick<DeviceSizes, 'deviceId' | 'unspentStorageSize'>
>(type('deviceQuotaUpdate'));

/** Of a wallet, or a device, that the app no longer knows. */
export const quotaForgotten = createAction<{ walletDescriptor?: string; deviceId?: string }>(
  type('forgotten'),
);

export const veltoSyncQuotaManagerActions = {
  updateQuotaManagerBaseUrl: createAction<{ baseUrl: string | null }>(type('setBaseUrl')),
  quotaManagerDeviceFetched: createAction<DeviceSizes>(type('deviceFetched')),
  eraseFetchedData: createAction(type('eraseFetchedData')),
  quotaManagerOwnerFetched: createAction<OwnerAllowance>(type('ownerFetched')),
  noQuotaLeftWarningDismissed: createAction<{ deviceId: string }>(
    type('noQuotaLeftWarningDismissed'),
  ),
  enforceQuotaManagerUpdated: createAction<{ enforce: boolean }>(
    type('enforceQuotaManagerUpdated'),
  ),
};

const erase = (state: QuotaManagerState) => {
  state.registeredDevices = [];
  state.ownersAllowance = [];
};
const findDevice = ({ registeredDevices }: QuotaManagerState, deviceId: string) =>
  registeredDevices.find((device) => device.deviceId === deviceId);

export const veltoSyncQuotaManagerReducer = createReducer(quotaManagerInitialState, (builder) => {
  const actions = veltoSyncQuotaManagerActions;
  builder
    .addCase(actions.updateQuotaManagerBaseUrl, (state, { payload }) => {
      state.baseUrl = payload.baseUrl;
      erase(state);
    })
    .addCase(actions.quotaManagerDeviceFetched, (state, { payload }) => {
      const { deviceId, totalStorageSize, unspentStorageSize } = payload;
      const sizes = { deviceId, totalStorageSize, unspentStorageSize };
      const known = findDevice(state, deviceId);
      if (known) Object.assign(known, sizes);
      else state.registeredDevices.push({ ...sizes, dismissedNoQuotaLeftWarning: false });
    })
    .addCase(quotaManagerDeviceUnspentStorageFetched, (state, { payload }) => {
      const known = findDevice(state, payload.deviceId);
      if (known) known.unspentStorageSize = payload.unspentStorageSize;
    })
    .addCase(actions.eraseFetchedData, erase)
    .addCase(actions.quotaManagerOwnerFetched, (state, { payload }) => {
      const { walletDescriptor, totalSpace } = payload;
      const known = state.ownersAllowance.find((one) => one.walletDescriptor === walletDescriptor);
      if (known) known.totalSpace = totalSpace;
      else state.ownersAllowance.push({ walletDescriptor, totalSpace });
    })
    .addCase(actions.noQuotaLeftWarningDismissed, (state, { payload }) => {
      const known = findDevice(state, payload.deviceId);
      if (known) known.dismissedNoQuotaLeftWarning = true;
    })
    .addCase(actions.enforceQuotaManagerUpdated, (state, { payload }) => {
      state.enforceQuotaManager = payload.enforce;
    })
    .addCase(quotaForgotten, (state, { payload }) => {
      state.registeredDevices = state.registeredDevices.filter(
        ({ deviceId }) => deviceId !== payload.deviceId,
      );
      state.ownersAllowance = state.ownersAllowance.filter(
        ({ walletDescriptor }) => walletDescriptor !== payload.walletDescriptor,
      );
    });
});

type State = Pick<RootState, 'veltoSyncQuotaManager'>;

export const selectRegisteredDeviceQuota = (
  { veltoSyncQuotaManager }: State,
  deviceId: string,
): RegisteredDeviceQuota | undefined => findDevice(veltoSyncQuotaManager, deviceId);

export const selectOwnerAllowance = (
  { veltoSyncQuotaManager }: State,
  walletDescriptor: string,
): number =>
  veltoSyncQuotaManager.ownersAllowance.find((one) => one.walletDescriptor === walletDescriptor)
    ?.totalSpace ?? 0;
