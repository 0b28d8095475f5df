import { resolveAfter } from '@korvel/utils';
import { useEffect } from 'react';
import { bluetoothManager, type ConnectionStatusChange } from './bluetoothManager';
import type { BleError } from './central';
import { BleErrorCode } from './phoneCentral';

const PAUSE_MS = 2000;

/**
 * Takes one wireless device back whenever its link is lost, until the returned function is called. Other
 * known devices are left alone, which a scan would connect as they are seen.
 */
export function holdDevice(deviceId: string, manager = bluetoothManager): () => void {
  let isOver = false;
  let last: string | undefined;
  let wasAskedInVain = false;
  const follow = ({ deviceId: id, connectionStatus: { type } }: ConnectionStatusChange) => {
    if (id !== deviceId) return;
    // The user has to remove the pairing first, and would hear of it again and again.
    if (type === 'pairing-error') stop();
    wasAskedInVain = type === 'pairing-canceled' && last === 'pairing';
    last = type;
  };
  const stop = () => {
    isOver = true;
    manager.off('deviceConnectionStatusChange', follow);
  };
  const hold = async () => {
    while (!isOver) {
      await manager.connectDevice({ deviceId }).catch(({ errorCode }: BleError) => {
        // A user who doesn't want to pair is asked once. A device that restarts may be gone before it has let us in.
        if (wasAskedInVain && errorCode !== BleErrorCode.DeviceDisconnected) stop();
        // A failed attempt would keep the device from being connected as soon as it is seen again.
        if (!isOver)
          manager.updateDeviceConnectionStatusChange({
            deviceId,
            connectionStatus: { type: 'disconnected' },
          });
      });
      await resolveAfter(PAUSE_MS);
    }
  };
  manager.on('deviceConnectionStatusChange', follow);
  void hold();
  return stop;
}

/** Holds on to a device that can't wait until its user connects it again; nothing to a wired one. */
export function useHoldDevice(deviceId: string | undefined): void {
  useEffect(() => (deviceId === undefined ? undefined : holdDevice(deviceId)), [deviceId]);
}
