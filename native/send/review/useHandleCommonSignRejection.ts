import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { selectIsDeviceRemembered } from '@velto-common/device';
import { useSelector } from '@velto-common/redux-utils';
import type { AccountKey } from '@velto-common/wallet-types';
import { type SendStackParamList, SendStackRoutes } from '@velto-native/navigation';
import { useCallback } from 'react';
import { useShowDeviceDisconnectedAlert } from './disconnection';
import { getSignOutcome, type SignFailure } from './signFailures';

type SendNavigation = NativeStackNavigationProp<SendStackParamList>;
type Payment = { accountKey: AccountKey; tokenContract?: string };

/** Leads back to the form as it was left. */
export function useReturnToForm({ accountKey, tokenContract }: Payment) {
  const navigation = useNavigation<SendNavigation>();
  return useCallback(
    (postNavigationAction?: 'deviceDisconnectedAlert') => {
      const { routes, index } = navigation.getState();
      // A signing may end late: whoever has gone on from the form to choose coins is not to be sent away from them.
      const isChoosing = routes[index]?.name === SendStackRoutes.SendUtxo;
      if (isChoosing && !postNavigationAction) return;
      navigation.popTo(
        SendStackRoutes.SendOutputs,
        { accountKey, tokenContract, postNavigationAction },
        { merge: true },
      );
    },
    [navigation, accountKey, tokenContract],
  );
}

/** Deals with a user who said no and with a device that is gone; answers whether it was one of them. */
export function useHandleCommonSignRejection(payment: Payment): (failure: SignFailure) => boolean {
  const returnToForm = useReturnToForm(payment);
  const isDeviceRemembered = useSelector(selectIsDeviceRemembered);
  const { showDeviceDisconnectedAlert } = useShowDeviceDisconnectedAlert();
  return useCallback(
    (failure) => {
      const outcome = getSignOutcome(failure);
      if (outcome === 'cancelled') returnToForm();
      else if (outcome !== 'deviceLost') return false;
      else if (isDeviceRemembered) returnToForm('deviceDisconnectedAlert');
      else showDeviceDisconnectedAlert();
      return true;
    },
    [returnToForm, isDeviceRemembered, showDeviceDisconnectedAlert],
  );
}
