import { useNavigation } from '@react-navigation/native';
import { selectAccountByKey } from '@velto-common/accounts';
import { selectDeviceThunk } from '@velto-common/device';
import { type RootState, useDispatch } from '@velto-common/redux-utils';
import { selectAccountDevice } from '@velto-common/send';
import type { AccountKey } from '@velto-common/wallet-types';
import { useAlert } from '@velto-native/alerts';
import { useDeviceGuardedSign } from '@velto-native/device-authorization';
import { Translation } from '@velto-native/intl';
import type { NavigationTarget } from '@velto-native/navigation';
import { useMemo } from 'react';
import { useStore } from 'react-redux';
import { WalletName } from './items/WalletLabel';

const texts = 'moduleSend.review.authorizationAlert';

/**
 * Goes on with the device that holds the account's wallet: the user is led to connect it where it isn't there,
 * and told which one it is where another one came.
 */
export function useWithAccountDevice(
  accountKey: AccountKey,
  /** Where a user gets who gives up connecting it: the very screen. */
  { name, params }: NavigationTarget,
  goOn: () => unknown,
): () => void {
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  const { isFocused } = useNavigation();
  const { showAlert } = useAlert();
  const getDevice = () => {
    const account = selectAccountByKey(getState(), accountKey);
    return account && selectAccountDevice(getState(), account);
  };
  const goOnIfRight = async () => {
    const device = getDevice();
    if (device?.connected) {
      if (isFocused()) await goOn();
      return;
    }
    showAlert({
      pictogramVariant: 'critical',
      title: <Translation id={`${texts}.title`} />,
      description: (
        <Translation
          id={`${texts}.description`}
          values={{
            device: device?.label || device?.name,
            wallet: device && <WalletName key="wallet" device={device} />,
          }}
        />
      ),
      primaryButtonTitle: <Translation id="generic.buttons.gotIt" />,
    });
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: a route's parameters are made anew each time
  const cancelNavigationTarget = useMemo(
    () => ({ name, params }) as NavigationTarget,
    [name, accountKey],
  );
  const { requestSign } = useDeviceGuardedSign({ sign: goOnIfRight, cancelNavigationTarget });
  return () => {
    const device = getDevice();
    // What is said about connecting is said about the selected one.
    if (device && !device.connected) dispatch(selectDeviceThunk({ device }));
    if (device?.connected) goOn();
    else requestSign();
  };
}
