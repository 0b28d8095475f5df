import { selectAccountsByDeviceState } from '@velto-common/accounts';
import {
  PORTFOLIO_TRACKER_DEVICE_ID,
  PORTFOLIO_TRACKER_DEVICE_STATE,
  selectDevices,
  selectInstacelessUnselectedDevices,
  selectSelectedDevice,
} from '@velto-common/device';
import { createWeakMapSelector, type RootState } from '@velto-common/redux-utils';
import type { KorvelDevice } from '@velto-common/wallet-types';

const createSelector = createWeakMapSelector.withTypes<RootState>();

const isWallet = ({ id, state }: KorvelDevice) =>
  id !== PORTFOLIO_TRACKER_DEVICE_ID && !!state?.staticSessionId;

/** The standard wallet first, then the passphrase wallets as they were opened. */
export const selectWalletsOfSelectedDevice = createSelector(
  [selectDevices, selectSelectedDevice],
  (devices, selected) =>
    devices
      .filter((device) => selected && device.id === selected.id && isWallet(device))
      .sort((one, other) => (one.walletNumber ?? 0) - (other.walletNumber ?? 0)),
);

const selectIsAnythingWatched = (state: RootState) =>
  selectAccountsByDeviceState(state, PORTFOLIO_TRACKER_DEVICE_STATE).length > 0;

/** The entry for accounts that are only watched is always there, and shows once there are some. */
export const selectDevicesToSwitchTo = createSelector(
  [selectInstacelessUnselectedDevices, selectIsAnythingWatched],
  (devices, isAnythingWatched) =>
    isAnythingWatched ? devices : devices.filter(({ id }) => id !== PORTFOLIO_TRACKER_DEVICE_ID),
);

/** The standard wallet has a number like the others, but goes by its own name. */
export function selectPassphraseWalletNumber(
  state: RootState,
  { id, walletNumber = 1 }: KorvelDevice,
): number {
  const standard = selectDevices(state).find(
    (device) => device.id === id && device.useEmptyPassphrase,
  );
  return (standard?.walletNumber ?? walletNumber) < walletNumber ? walletNumber - 1 : walletNumber;
}
