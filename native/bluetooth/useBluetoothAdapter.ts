import { bluetoothActions } from '@velto-common/bluetooth';
import { useDispatch, useSelector } from '@velto-common/redux-utils';
import { useEffect } from 'react';
import { AppState } from 'react-native';
import { bluetoothManager, type ConnectionStatusChange } from './bluetoothManager';
import {
  selectDeviceToReconnect,
  selectDeviceToTakeBack,
  selectNewlyIdentifiedDevices,
} from './selectors';
import { useBluetoothAlerts } from './useBluetoothAlerts';
import { useBluetoothDevice } from './useBluetoothDevice';
import { useBluetoothPermissions } from './useBluetoothPermissions';
import { useFollowManager } from './useFollowManager';
import { useHoldDevice } from './useHoldDevice';

/** The user may change it in the phone's settings, while the app is not looking. */
function useFollowPermission(): void {
  const { checkBluetoothPermission } = useBluetoothPermissions();
  useEffect(() => {
    checkBluetoothPermission();
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active') checkBluetoothPermission();
    });
    return () => subscription.remove();
  }, [checkBluetoothPermission]);
}

function useReconnectKnownDevices(): void {
  const { connectBluetoothDevice } = useBluetoothDevice();
  const device = useSelector(selectDeviceToReconnect);
  const id = device?.id;
  // biome-ignore lint/correctness/useExhaustiveDependencies: one attempt each time that it comes
  useEffect(() => {
    // Its status tells when it fails.
    if (device) connectBluetoothDevice(device).catch(() => {});
  }, [id, connectBluetoothDevice]);
}

function useIdentifyKnownDevices(): void {
  const dispatch = useDispatch();
  const devices = useSelector(selectNewlyIdentifiedDevices);
  useEffect(() => {
    for (const device of devices) dispatch(bluetoothActions.deviceUpdateAction({ device }));
  }, [devices, dispatch]);
}

/** The device has forgotten this phone, which still has to forget the device before they can meet. */
function useExplainPairingErrors(): void {
  const dispatch = useDispatch();
  const { showSystemUnpairingAlert } = useBluetoothAlerts();
  useEffect(() => {
    const explain = ({ connectionStatus }: ConnectionStatusChange) => {
      if (connectionStatus.type !== 'pairing-error') return;
      dispatch(bluetoothActions.setIsDeviceOsUnpairingRequired(true));
      showSystemUnpairingAlert();
    };
    bluetoothManager.on('deviceConnectionStatusChange', explain);
    return () => void bluetoothManager.off('deviceConnectionStatusChange', explain);
  }, [dispatch, showSystemUnpairingAlert]);
}

/** Keeps the store and the phone's Bluetooth together; runs once, whatever screen is shown. */
export function useBluetoothAdapter(): void {
  useFollowManager(bluetoothManager);
  useFollowPermission();
  useReconnectKnownDevices();
  useHoldDevice(useSelector(selectDeviceToTakeBack));
  useIdentifyKnownDevices();
  useExplainPairingErrors();
}
