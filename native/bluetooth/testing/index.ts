// A phone beside one device that lets it in, for proofs.
import type { Logger } from '@korvel/transport';
import { getBluetoothId, SimulatedCentral } from '@velto-simulators/bluetooth';
import { createDevice, type DeviceOptions } from '@velto-simulators/device';
import { BluetoothManager } from '../bluetoothManager';

export function createPhone({
  pairingTakes,
  largestMtu,
  ...state
}: DeviceOptions & { pairingTakes?: number; largestMtu?: number } = {}) {
  const device = createDevice({ model: 'QF30', ...state });
  device.openForPairing();
  const devices = [device];
  const central = new SimulatedCentral({ devices: () => devices, pairingTakes, largestMtu });
  const lines: string[] = [];
  const write = (...parts: unknown[]) => {
    lines.push(parts.map((part) => JSON.stringify(part)).join(' '));
  };
  const logger: Logger = { debug: write, info: write, warn: write, error: write };
  const manager = new BluetoothManager(() => central, logger);
  const statuses: string[] = [];
  manager.on('deviceConnectionStatusChange', ({ connectionStatus }) =>
    statuses.push(connectionStatus.type),
  );
  const deviceId = getBluetoothId(device);
  return {
    device,
    /** What is in the air. */
    devices,
    central,
    manager,
    logger,
    deviceId,
    connect: () => manager.connectDevice({ deviceId, timeoutMs: 50 }),
    /** The types of all connection statuses, the oldest first. */
    statuses,
    /** All that was logged. */
    lines,
  };
}
