import { StackActions, useNavigation } from '@react-navigation/native';
import { acquireDeviceThunk, khpActions, selectSelectedDevice } from '@velto-common/device';
import { useDispatch, useSelector } from '@velto-common/redux-utils';
import { requestPrioritizedDeviceAccess } from '@velto-native/device-access';
import { AuthorizeDeviceStackRoutes } from '@velto-native/navigation';
import { useCallback } from 'react';

/** Begins the pairing anew. */
export function useInitiateKhpConnection(): { initiateKhpConnection: () => void } {
  const navigation = useNavigation();
  const dispatch = useDispatch();
  const requestedDevice = useSelector(selectSelectedDevice);
  const initiateKhpConnection = useCallback(() => {
    // The confirmation screen would take the old attempt for the new one, and ask for its code.
    dispatch(khpActions.finishKhpFlow());
    navigation.dispatch(StackActions.replace(AuthorizeDeviceStackRoutes.KhpConfirmation));
    requestPrioritizedDeviceAccess(() => dispatch(acquireDeviceThunk({ requestedDevice })));
  }, [dispatch, navigation, requestedDevice]);
  return { initiateKhpConnection };
}
