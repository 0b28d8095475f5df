import {
  type AdapterStatus,
  bluetoothActions,
  filterOutOldDuplicates,
} from '@velto-common/bluetooth';
import type { AppDispatch } from '@velto-common/redux-utils';
import type { BluetoothManager } from './bluetoothManager';

const ADAPTER_STATUSES: Record<string, AdapterStatus> = {
  PoweredOn: 'enabled',
  PoweredOff: 'disabled',
  Unauthorized: 'unauthorized',
  Unsupported: 'unsupported',
};

/** Lets the store know what the phone's Bluetooth tells, until the returned function is called. */
export function followManager(manager: BluetoothManager, dispatch: AppDispatch): () => void {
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
  const adapter = manager.central.onStateChange(
    (state) =>
      dispatch(
        bluetoothActions.adapterEventAction({ status: ADAPTER_STATUSES[state] ?? 'unknown' }),
      ),
    true,
  );
  return () => {
    adapter.remove();
    for (const end of stop) end();
  };
}
