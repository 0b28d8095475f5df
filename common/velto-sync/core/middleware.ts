import type { UnknownAction } from '@reduxjs/toolkit';
import {
  deviceActions,
  isKorvelDeviceWithState,
  selectDevices,
  selectDeviceThunk,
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
    const deviceStaticSessionId = getReadyWallet(action);
    if (
      deviceStaticSessionId &&
      selectIsVeltoSyncEnabled(state) &&
      !selectHasDeviceVeltoSyncError(state, deviceStaticSessionId)
    )
      veltoSync.ensureWalletVeltoSyncOnUncontrolled({ deviceStaticSessionId, isWriteMode: false });

    const devices = selectDevices(state);
    const result = next(action);
    const forgotten = getForgottenWallets(devices, getState());
    if (forgotten.length) veltoSync.forgetWallets(forgotten);
    return result;
  },
);
