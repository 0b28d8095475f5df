import type { UnknownAction } from '@reduxjs/toolkit';
import {
  deviceActions,
  isKorvelDeviceWithState,
  selectDevices,
  selectDeviceThunk,
  selectSelectedDevice,
} from '@velto-common/device';
import { createMiddlewareWithExtraDeps, type RootState } from '@velto-common/redux-utils';
import type { KorvelDevice, StaticSessionId } from '@velto-common/wallet-types';
import { selectHasDeviceVeltoSyncError, selectIsVeltoSyncEnabled } from './veltoSyncSlice';

/** The wallet that an action has made ready to be looked at. */
function getReadyWallet(action: UnknownAction): StaticSessionId | undefined {
  if (deviceActions.setDiscovered.match(action))
    return action.payload.success ? action.payload.staticSessionId : undefined;
  if (!selectDeviceThunk.fulfilled.match(action)) return undefined;
  const { device } = action.payload;
  return isKorvelDeviceWithState(device) && device.discovered
    ? device.state.staticSessionId
    : undefined;
}

const getWallets = (devices: readonly KorvelDevice[]) =>
  devices.flatMap(({ state }) => state?.staticSessionId ?? []);

function getForgottenWallets(before: readonly KorvelDevice[], state: RootState) {
  const devices = selectDevices(state);
  if (devices === before) return [];
  const known = new Set(getWallets(devices));
  return getWallets(before).filter((wallet) => !known.has(wallet));
}

/** Labels come with the wallet that is looked at, and go with the one that is forgotten. */
export const prepareVeltoSyncMiddleware = createMiddlewareWithExtraDeps(
  (action, { getState, next, extra }) => {
    const state = getState();
    const { veltoSync } = extra.services;
    const isStopped = (wallet: StaticSessionId) =>
      selectHasDeviceVeltoSyncError(getState(), wallet);
    const start = (deviceStaticSessionId: StaticSessionId | undefined) => {
      if (!deviceStaticSessionId || isStopped(deviceStaticSessionId)) return;
      veltoSync.ensureWalletVeltoSyncOnUncontrolled({ deviceStaticSessionId, isWriteMode: false });
    };
    const isEnabled = selectIsVeltoSyncEnabled(state);
    if (isEnabled) start(getReadyWallet(action));

    const shown = selectSelectedDevice(state);
    const wallet = shown?.discovered ? shown.state?.staticSessionId : undefined;
    const wasStopped = wallet !== undefined && isStopped(wallet);
    const result = next(action);
    // It had failed for want of the device, which has come. See `isRefusal`.
    if (isEnabled && wasStopped && deviceActions.connectDevice.match(action)) start(wallet);

    const forgotten = getForgottenWallets(selectDevices(state), getState());
    if (forgotten.length) veltoSync.forgetWallets(forgotten);
    return result;
  },
);
