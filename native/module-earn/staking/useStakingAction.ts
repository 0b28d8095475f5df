import { useNavigation } from '@react-navigation/native';
import { selectAccountByKey } from '@velto-common/accounts';
import { selectDeviceThunk } from '@velto-common/device';
import { type RootState, useDispatch } from '@velto-common/redux-utils';
import { selectAccountDevice } from '@velto-common/send';
import type { AccountKey } from '@velto-common/wallet-types';
import { useDeviceGuardedSign } from '@velto-native/device-authorization';
import type { NavigationTarget } from '@velto-native/navigation';
import { useMemo } from 'react';
import { useStore } from 'react-redux';

/** Goes on once the device that holds the account's wallet is there; else the user is led to connect it. */
export function useWithAccountDevice(
  accountKey: AccountKey,
  { name, params }: NavigationTarget,
  goOn: () => void,
): () => void {
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  const { isFocused } = useNavigation();
  const getDevice = () => {
    const account = selectAccountByKey(getState(), accountKey);
    return account && selectAccountDevice(getState(), account);
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: a route's parameters are made anew each time
  const cancelNavigationTarget = useMemo(
    () => ({ name, params }) as NavigationTarget,
    [name, accountKey],
  );
  const { requestSign } = useDeviceGuardedSign({
    sign: async () => {
      if (getDevice()?.connected && isFocused()) goOn();
    },
    cancelNavigationTarget,
  });
  return () => {
    const device = getDevice();
    // What is said about connecting, and about signing, is said about the selected one.
    if (device) dispatch(selectDeviceThunk({ device }));
    if (device?.connected) goOn();
    else requestSign();
  };
}
