import { AbstractApiTransport, type ApiTransportSettings, TRANSPORT } from '@korvel/transport';
import { BluetoothApi } from './bluetoothApi';
import { type BluetoothManager, bluetoothManager } from './bluetoothManager';

/** Reaches devices without a cable. */
export class NativeBluetoothTransport extends AbstractApiTransport {
  readonly name = 'NativeBluetoothTransport';

  constructor({
    logger,
    manager = bluetoothManager,
    ...settings
  }: ApiTransportSettings & { manager?: BluetoothManager } = {}) {
    const api = new BluetoothApi({ manager, logger });
    super({ ...settings, logger, api });
    for (const event of [TRANSPORT.KORVEL_PUSH_NOTIFICATION, TRANSPORT.BATTERY_LEVEL])
      api.on(event, (notification) => this.emit(event, notification));
  }
}
