import {
  type AdapterStatus,
  bluetoothActions,
  filterOutOldDuplicates,
} from '@velto-common/bluetooth';
import { type AppDispatch, useDispatch, useSelector } from '@velto-common/redux-utils';
import { useEffect } from 'react';
import type { BluetoothManager } from './bluetoothManager';
import { selectBluetoothPermissionStatus } from './bluetoothSlice';

const ADAPTER_STATUSES: Record<string, AdapterStatus> = {
  PoweredOn: 'enabled',
  PoweredOff: 'disabled',
  Unauthorized: 'unauthorized',
  Unsupported: 'unsupported',
};

/** Lets the store know of devices and their connections, until the returned function is called. */
function followDevices(manager: BluetoothManager, dispatch: AppDispatch): () => void {
  const stop: (() => void)[] = [];
  const follow = <Event extends Parameters<BluetoothManager['on']>[0]>(
    event: Event,
    listener: Parameters<typeof manager.on<Event>>[1],
  ) => {
    manager.on(event, listener);
    stop.push(() => manager.off(event, listener));
  };
  follow('deviceConnectionStatusChange', (change) =>
    dispatch(bluetoothActions.updateDeviceConnectionStatus(change)),
  );
  follow('nearbyDevicesChange', (devices) =>
    dispatch(
      bluetoothActions.nearbyDevicesUpdateAction({
        nearbyDevices: filterOutOldDuplicates(devices),
      }),
    ),
  );
  return () => {
    for (const end of stop) end();
  };
}

/** Lets the store know whether Bluetooth is on, until the returned function is called. */
function followAdapter(manager: BluetoothManager, dispatch: AppDispatch): () => void {
  const adapter = manager.central.onStateChange(
    (state) =>
      dispatch(
        bluetoothActions.adapterEventAction({ status: ADAPTER_STATUSES[state] ?? 'unknown' }),
      ),
    true,
  );
  return () => adapter.remove();
}

/** Keeps the store and the phone's Bluetooth together. */
export function useFollowManager(manager: BluetoothManager): void {
  const dispatch = useDispatch();
  useEffect(() => followDevices(manager, dispatch), [manager, dispatch]);
  // An iPhone asks its user as soon as its radio is woken: not before a screen has said what for.
  const isAllowed = useSelector(selectBluetoothPermissionStatus) === 'granted';
  useEffect(
    () => (isAllowed ? followAdapter(manager, dispatch) : undefined),
    [isAllowed, manager, dispatch],
  );
}
