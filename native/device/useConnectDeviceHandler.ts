import { useNavigation } from '@react-navigation/native';
import { bluetoothActions } from '@velto-common/bluetooth';
import {
  acquireDeviceThunk,
  selectIsAnyPhysicalDeviceConnectedViaUsb,
  selectIsDeviceAuthorized,
  selectIsDeviceKhpLocked,
} from '@velto-common/device';
import { type RootState, useDispatch } from '@velto-common/redux-utils';
import { requestPrioritizedDeviceAccess } from '@velto-native/device-access';
import { AuthorizeDeviceStackRoutes, RootStackRoutes } from '@velto-native/navigation';
import { useCallback } from 'react';
import { useStore } from 'react-redux';

/** What a button does that says "connect your device". */
export function useConnectDeviceHandler() {
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  const navigation = useNavigation();
  const onConnectDevicePress = useCallback(() => {
    const state = getState();
    if (!selectIsDeviceAuthorized(state) || selectIsDeviceKhpLocked(state)) {
      requestPrioritizedDeviceAccess(() => dispatch(acquireDeviceThunk({})));
      return;
    }
    // The cable is taken, so it can only be another device that comes through the air.
    const isByAir = selectIsAnyPhysicalDeviceConnectedViaUsb(state);
    if (isByAir) dispatch(bluetoothActions.enableAutoConnect());
    const { TurnOnAndUnlockDevice, ConnectDeviceCrossroads } = AuthorizeDeviceStackRoutes;
    navigation.navigate(RootStackRoutes.AuthorizeDeviceStack, {
      screen: isByAir ? TurnOnAndUnlockDevice : ConnectDeviceCrossroads,
    });
  }, [dispatch, getState, navigation]);
  return { onConnectDevicePress };
}
