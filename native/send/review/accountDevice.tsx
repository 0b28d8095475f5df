import { selectAccountByKey } from '@velto-common/accounts';
import { selectDeviceThunk } from '@velto-common/device';
import { type RootState, useDispatch } from '@velto-common/redux-utils';
import { selectAccountDevice } from '@velto-common/send';
import type { AccountKey } from '@velto-common/wallet-types';
import { useAlert } from '@velto-native/alerts';
import { useDeviceGuardedSign } from '@velto-native/device-authorization';
import { WalletName } from '@velto-native/device-manager';
import { Translation } from '@velto-native/intl';
import { type NavigationTarget, RootStackRoutes, SendStackRoutes } from '@velto-native/navigation';
import { useCallback, useMemo } from 'react';
import { useStore } from 'react-redux';

type Payment = { accountKey: AccountKey; tokenContract?: string };

const texts = 'moduleSend.review.authorizationAlert';

/** Signs on the device that holds the account's wallet. Who hasn't connected it is sent to do so. */
export function useWithAccountDevice(payment: Payment, sign: () => Promise<void>): () => void {
  const { accountKey, tokenContract } = payment;
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  const { showAlert } = useAlert();

  const getDevice = useCallback(() => {
    const account = selectAccountByKey(getState(), accountKey);
    return account && selectAccountDevice(getState(), account);
  }, [getState, accountKey]);

  const signIfRight = async () => {
    const device = getDevice();
    if (device?.connected) return sign();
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
    return undefined;
  };

  const cancelNavigationTarget = useMemo(
    (): NavigationTarget => ({
      name: RootStackRoutes.SendStack,
      params: { screen: SendStackRoutes.SendOutputs, params: { accountKey, tokenContract } },
    }),
    [accountKey, tokenContract],
  );
  const { requestSign } = useDeviceGuardedSign({ sign: signIfRight, cancelNavigationTarget });

  return () => {
    const device = getDevice();
    if (device?.connected) {
      sign();
      return;
    }
    // What is said about connecting is said about the selected one.
    if (device) dispatch(selectDeviceThunk({ device }));
    requestSign();
  };
}
