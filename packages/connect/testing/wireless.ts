import {
  AbstractApiTransport,
  DEVICE_TYPE,
  DescriptorModel,
  DeviceApi,
  error,
  PathInternal,
  success,
  TRANSPORT,
  TRANSPORT_ERROR,
} from '@korvel/transport';
import type { Cable, SimulatedDevice } from '@velto-simulators/device';

const NAME = 'aabbccddeeff';

/** A phone that holds on to one wireless device, also while that starts anew. */
class SimulatedAir extends DeviceApi {
  readonly chunkSize = 244;
  private link: Cable | undefined;

  /** What the device says unasked gets lost while this is set. */
  isDeaf = false;

  constructor(device: SimulatedDevice) {
    super({ type: 'bluetooth' });
    device.on('plugged', ({ cable }) => {
      this.link = cable;
    });
    device.on('notification', (data) => {
      if (!this.isDeaf) this.emit(TRANSPORT.KORVEL_PUSH_NOTIFICATION, { deviceId: NAME, data });
    });
  }

  listen() {}
  enumerate = async () =>
    success([
      {
        path: PathInternal(NAME),
        id: NAME,
        type: DEVICE_TYPE.TypeQ2,
        apiType: this.type,
        model: DescriptorModel.QF30,
      },
    ]);
  openDevice = async () => success(undefined);
  closeDevice = async () => success(undefined);

  private async use<T>(work: (link: Cable) => Promise<T>) {
    try {
      if (this.link?.isOpen) return success(await work(this.link));
    } catch {}
    return error({ code: TRANSPORT_ERROR.INTERFACE_DATA_TRANSFER });
  }
  read = (_: PathInternal, { signal }: { signal?: AbortSignal } = {}) =>
    this.use((link) => link.read(signal));
  write = (_: PathInternal, bytes: Uint8Array) =>
    this.use(async (link) => {
      await link.write(bytes);
      return undefined;
    });
}

export class SimulatedWirelessTransport extends AbstractApiTransport {
  readonly name = 'SimulatedWirelessTransport';

  constructor(device: SimulatedDevice, { isDeaf = false } = {}) {
    const api = new SimulatedAir(device);
    api.isDeaf = isDeaf;
    super({ api });
    api.on(TRANSPORT.KORVEL_PUSH_NOTIFICATION, (notification) =>
      this.emit(TRANSPORT.KORVEL_PUSH_NOTIFICATION, notification),
    );
  }
}
