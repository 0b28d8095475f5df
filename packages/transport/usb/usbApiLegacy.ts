import { type DescriptorApiLevel, getUSBDescriptorModel } from '../descriptors';
import { TRANSPORT_ERROR } from '../results';
import { type DeviceEntry, messageOf, UsbApi } from './usbApi';
import type { UsbDevice } from './usbInterface';

/** A handle over libusb, which may know a serial number that the handle itself doesn't show. */
type NativeHandle = UsbDevice & {
  device?: { deviceDescriptor: { iSerialNumber: number } };
  getStringDescriptor?: (index: number) => Promise<string>;
};

/** For hosts whose handles last as long as the device is plugged in: no guard against stale ones. */
export class UsbApiLegacy extends UsbApi {
  protected override readonly transferOptions = undefined;
  protected override readonly disconnectionTexts = [
    'LIBUSB_TRANSFER_ERROR',
    'LIBUSB_ERROR_PIPE',
    'LIBUSB_ERROR_IO',
    'LIBUSB_ERROR_NO_DEVICE',
    'LIBUSB_ERROR_OTHER',
    TRANSPORT_ERROR.INTERFACE_DATA_TRANSFER,
    'The device was disconnected.',
  ];

  protected override async onConnect(device: UsbDevice): Promise<void> {
    this.logger.debug(`usb: onconnect: ${this.formatDeviceForLog(device)}`);
    try {
      this.devices.push(...(await this.createConnected(device)));
      this.emitChange();
    } catch (cause) {
      this.logger.error(`usb: createDevices error: ${messageOf(cause)}`);
    }
  }

  protected override async onDisconnect(device: UsbDevice): Promise<void> {
    const { serialNumber, productName, manufacturerName } = device;
    if (!serialNumber) {
      this.logger.debug(
        `usb: ondisconnect: device without serial number:, ${productName}, ${manufacturerName}`,
      );
      await this.enumerate();
      this.emitChange();
      return;
    }
    const index = this.devices.findIndex(({ path }) => path === serialNumber);
    if (index < 0)
      return this.logger.error('usb: device that should be removed does not exist in state');
    this.devices.splice(index, 1);
    this.emitChange();
  }

  protected override takeEnumerated(fresh: DeviceEntry[]): void {
    this.devices = fresh;
  }

  protected override readSerialNumber(device: UsbDevice): string | undefined {
    return device.serialNumber || undefined;
  }

  protected override onSerialNumberMissing(cause: unknown): void {
    throw cause;
  }

  protected override async loadSerialNumber(
    device: NativeHandle,
    signal?: AbortSignal,
  ): Promise<void> {
    this.logger.debug('usb: loadSerialNumber');
    try {
      await this.abortableMethod(() => device.open(), { signal });
      const index = device.device?.deviceDescriptor.iSerialNumber;
      if (index !== undefined)
        await this.abortableMethod(async () => device.getStringDescriptor?.(index), { signal });
      this.logger.debug(`usb: loadSerialNumber done, serialNumber: ${device.serialNumber}`);
      await this.abortableMethod(() => device.close(), { signal });
    } catch (cause) {
      this.logger.error(`usb: loadSerialNumber error: ${messageOf(cause)}`);
      throw cause;
    }
  }

  protected override isAccessRefused(message: string): boolean {
    return message.includes('LIBUSB_ERROR_ACCESS');
  }

  override devicesToDescriptors(): DescriptorApiLevel[] {
    return super.devicesToDescriptors().map((descriptor, index) => {
      const { device } = this.devices[index]!;
      return {
        ...descriptor,
        id: device.serialNumber ?? null,
        model: getUSBDescriptorModel(device),
      };
    });
  }
}
