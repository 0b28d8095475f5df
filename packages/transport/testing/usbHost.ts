// A USB host in the shape of the web platform's, with simulated devices plugged into it.
import { USB } from '@korvel/messages';
import type { Cable, SimulatedDevice } from '@velto-simulators/device';
import { cutIntoPackets } from '../usb/packets';
import type { UsbConfiguration, UsbDevice, UsbInterface } from '../usb/usbInterface';

const PRODUCT_NAMES: Record<string, string> = {
  QB20: 'KORVEL',
  QD31: 'Korvel Zenta 3',
  QE30: 'Korvel Zenta 5',
  QF30: 'Korvel Zenta 7',
};

const gone = () => new Error('The device was disconnected.');

/** One attachment of a device: plugging it in again makes a new one. */
export class SimulatedUsbDevice implements UsbDevice {
  opened = false;
  resets = 0;
  /** Every outbound transfer. */
  readonly written: Uint8Array[] = [];
  configuration: UsbConfiguration = {
    configurationValue: 0,
    interfaces: [{ interfaceNumber: USB.INTERFACE_ID, claimed: false }],
  };
  readonly vendorId = USB.WEBUSB_VENDOR;
  readonly productId: number;
  readonly productName?: string;
  readonly manufacturerName = 'Korvel';
  readonly serialNumber?: string;
  readonly deviceVersionMajor: number;
  readonly deviceVersionMinor = 0;
  private abortRead = new AbortController();

  constructor(
    { state }: SimulatedDevice,
    private readonly cable: Cable,
  ) {
    this.productId = state.isInBootloader ? USB.WEBUSB_BOOTLOADER_PRODUCT : USB.WEBUSB_PRODUCT;
    this.productName = PRODUCT_NAMES[state.model];
    this.deviceVersionMajor = state.model === 'QA10' ? 1 : 2;
    // Bootloaders don't tell who they are.
    this.serialNumber = state.isInBootloader ? undefined : state.deviceId;
  }

  private assertOpen() {
    if (!this.cable.isOpen) throw gone();
    if (!this.opened) throw new Error('The device must be opened first.');
  }

  async open() {
    if (!this.cable.isOpen) throw gone();
    this.opened = true;
  }

  async close() {
    this.opened = false;
    this.abortRead.abort(gone());
    this.abortRead = new AbortController();
    this.claim(false);
  }

  async reset() {
    this.assertOpen();
    this.resets++;
    this.abortRead.abort(new Error('Stall: the device was reset'));
    this.abortRead = new AbortController();
    this.cable.drop();
  }

  async selectConfiguration(configurationValue: number) {
    this.assertOpen();
    this.configuration = { ...this.configuration, configurationValue };
  }

  private claim(claimed: boolean) {
    const interfaces = [{ interfaceNumber: USB.INTERFACE_ID, claimed }];
    this.configuration = { ...this.configuration, interfaces };
  }

  async claimInterface() {
    this.assertOpen();
    // As the phone's side does: an app that was ended may have left an answer behind.
    this.cable.drop();
    this.claim(true);
  }

  async releaseInterface() {
    this.assertOpen();
    this.claim(false);
  }

  async transferIn() {
    this.assertOpen();
    const chunk = await this.cable.read(this.abortRead.signal).catch((cause) => {
      throw this.cable.isOpen ? cause : gone();
    });
    return { status: 'ok', data: new DataView(chunk.buffer, chunk.byteOffset, chunk.length) };
  }

  async transferOut(_endpoint: number, bytes: Uint8Array) {
    this.assertOpen();
    this.written.push(bytes.slice());
    try {
      const packets = cutIntoPackets(bytes);
      for (let offset = 0; offset < packets.length; offset += USB.CHUNK_SIZE)
        await this.cable.write(packets.subarray(offset, offset + USB.CHUNK_SIZE));
    } catch {
      throw gone();
    }
    return { status: 'ok' };
  }
}

export class SimulatedUsbHost implements UsbInterface {
  onconnect: UsbInterface['onconnect'] = null;
  ondisconnect: UsbInterface['ondisconnect'] = null;
  readonly handles = new Map<Cable, SimulatedUsbDevice>();

  /** From now on the device is seen here whenever it is plugged in. */
  attach(device: SimulatedDevice) {
    device.on('plugged', ({ cable, link }) => {
      if (link !== 'usb') return;
      const handle = new SimulatedUsbDevice(device, cable);
      this.handles.set(cable, handle);
      this.onconnect?.({ device: handle });
    });
    device.on('unplugged', ({ cable }) => {
      const handle = this.handles.get(cable);
      if (!handle) return;
      this.handles.delete(cable);
      handle.opened = false;
      this.ondisconnect?.({ device: handle });
    });
    device.plugIn();
    return device;
  }

  getDevices = async () => [...this.handles.values()];
}
