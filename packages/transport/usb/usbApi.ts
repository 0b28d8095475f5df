/*
 * Keeps a list of the USB devices that the host offers, and opens, closes, resets, reads and
 * writes them by path. Handles from getDevices or from a connect event become entries of a path
 * and a handle, and both enumerate and the event handlers merge these into the one shared list.
 * Each operation looks its handle up there, since the handle behind a path can change. Opening and
 * transfers run through abortableMethod, and an abort during a transfer also resets the device.
 * Device calls that fail while opening, closing, reading or writing end as error results, not as
 * exceptions.
 */
import { USB } from '@korvel/messages';
import { createAbortController, getSynchronize, resolveAfter } from '@korvel/utils';
import {
  DEVICE_TYPE,
  type DescriptorApiLevel,
  DescriptorModel,
  getUSBDescriptorModel,
  PathInternal,
} from '../descriptors';
import { DeviceApi, type Logger, type OpenOptions } from '../deviceApi';
import { error, success, TRANSPORT_ERROR, type TransportResult } from '../results';
import type { UsbDevice, UsbInterface, UsbTransferOptions } from './usbInterface';

const {
  ABORTED_BY_SIGNAL,
  DEVICE_DISCONNECTED_DURING_ACTION,
  DEVICE_NOT_FOUND,
  INTERFACE_DATA_TRANSFER,
  INTERFACE_UNABLE_TO_CLOSE_DEVICE,
  INTERFACE_UNABLE_TO_OPEN_DEVICE,
  LIBUSB_ERROR_ACCESS,
} = TRANSPORT_ERROR;

/** Of the paths of devices that show no serial number. Old bootloaders are such. */
export const PLACEHOLDER_PREFIX = 'bootloader';
/**
 * Attempts that are followed by a wait. openDevice makes one more after them, so six in all.
 */
const OPEN_ATTEMPTS = 5;
/**
 * In milliseconds, for a write of a single packet. It is enforced by a timer in write, as the
 * transfers themselves have no limit.
 */
const WRITE_TIMEOUT = 1000;
/** For each further packet of a message that the host cuts: firmware takes far more than a second. */
const FURTHER_PACKET = 10;

/**
 * Handed to unknownError along with the cause of a failed transfer. An abort gets there as an
 * Error whose message is the code ABORTED_BY_SIGNAL itself.
 */
const READ_WRITE_ERRORS = [
  DEVICE_NOT_FOUND,
  INTERFACE_UNABLE_TO_OPEN_DEVICE,
  DEVICE_DISCONNECTED_DURING_ACTION,
  TRANSPORT_ERROR.ABORTED_BY_TIMEOUT,
  ABORTED_BY_SIGNAL,
  TRANSPORT_ERROR.UNEXPECTED_ERROR,
];

/**
 * The path is the serial number, or a numbered placeholder for a device that shows none. Callers
 * hold on to the path, while the handle may be replaced under it.
 */
export type DeviceEntry = { path: PathInternal; device: UsbDevice };
export type UsbApiOptions = {
  usbInterface: UsbInterface;
  logger?: Logger;
  /** Open a device briefly to learn a serial number that it doesn't show otherwise. */
  forceReadSerialOnConnect?: boolean;
  /**
   * Selects the other interface and endpoint, and makes closeDevice leave out the reset.
   */
  debugLink?: boolean;
};

export const messageOf = (cause: unknown) =>
  cause instanceof Error ? cause.message : String(cause);
const isPlaceholder = (path: string) => path.startsWith(PLACEHOLDER_PREFIX);

/** Some handles throw when they are asked for a text or their state. */
function readSafely<T>(read: () => T): T | undefined {
  try {
    return read();
  } catch {
    return undefined;
  }
}

/**
 * A serial number that is empty or can't be read becomes undefined, so that two silent devices are
 * not taken for the same one.
 */
const safeSerialNumber = (device: UsbDevice) => readSafely(() => device.serialNumber) || undefined;
const readConfiguration = (device: UsbDevice) => readSafely(() => device.configuration);
/**
 * If the configuration is missing or can't be read, the answer is false, and openInternal then
 * tries to claim the interface.
 */
const isInterfaceClaimed = (device: UsbDevice, number: number) =>
  readConfiguration(device)?.interfaces.some(
    ({ interfaceNumber, claimed }) => interfaceNumber === number && claimed,
  ) ?? false;

const isSameDevice = (a: UsbDevice, b: UsbDevice) => {
  const serialNumber = safeSerialNumber(a);
  return a === b || (serialNumber !== undefined && serialNumber === safeSerialNumber(b));
};

/** The system made a new handle for the same device: the old one leads nowhere. */
const hasStaleHandle = (old: UsbDevice, fresh: UsbDevice) =>
  old !== fresh && isSameDevice(old, fresh);

export class UsbApi extends DeviceApi {
  readonly chunkSize = USB.CHUNK_SIZE;
  /**
   * Replaced as a whole by an enumeration and changed in place by events, so an index or entry
   * found before an await may be out of date after it.
   */
  devices: DeviceEntry[] = [];
  /** How often a device came or left. */
  private changes = 0;
  protected abortController = createAbortController();
  protected readonly synchronizeCreateDevices = getSynchronize();
  protected readonly synchronizeGetDevices = getSynchronize();
  /**
   * Shared by reset, releaseInterface and close, the calls that change the state of a handle in
   * use.
   */
  protected readonly synchronizeResetDevice = getSynchronize();
  /**
   * Paths whose reset is still running. A second request for such a path returns at once, without
   * waiting for the first.
   */
  protected readonly deviceResetMap = new Set<PathInternal>();
  /**
   * Keyed by handle and not by path: after a device is plugged in again, a read must start a
   * transfer on the new handle and not wait for one on the old.
   */
  protected readonly devicePendingTransferIn = new Map<
    UsbDevice,
    ReturnType<UsbDevice['transferIn']>
  >();
  /**
   * Paths whose open call has not settled. The handle still says that it is closed then, and
   * without this an enumeration or connect event could swap it in the middle of opening.
   */
  protected readonly devicesOpening = new Set<PathInternal>();
  protected readonly usbInterface: UsbInterface;
  protected readonly forceReadSerialOnConnect: boolean;
  protected readonly debugLink: boolean;
  /** Passed with every transfer; without a time limit of its own, since users take their time. */
  protected readonly transferOptions: UsbTransferOptions | undefined = { timeout: 0 };

  constructor({
    usbInterface,
    logger,
    forceReadSerialOnConnect = false,
    debugLink = false,
  }: UsbApiOptions) {
    super({ type: 'usb', logger });
    this.usbInterface = usbInterface;
    this.forceReadSerialOnConnect = forceReadSerialOnConnect;
    this.debugLink = debugLink;
  }

  private get interfaceId() {
    return this.debugLink ? USB.DEBUGLINK_INTERFACE_ID : USB.INTERFACE_ID;
  }
  private get endpointId() {
    return this.debugLink ? USB.DEBUGLINK_ENDPOINT_ID : USB.ENDPOINT_ID;
  }

  // Which devices there are.

  listen(): void {
    // An aborted controller stays aborted. After a dispose, connect events would otherwise hand an
    // aborted signal to createDevices.
    if (this.abortController.signal.aborted) this.abortController = createAbortController();
    this.usbInterface.onconnect = ({ device }) => {
      // Counted before any asynchronous work starts, so that a running enumerate notices the event
      // even if onConnect has not yet touched the list.
      this.changes++;
      void this.onConnect(device);
    };
    this.usbInterface.ondisconnect = ({ device }) => {
      this.changes++;
      void this.onDisconnect(device);
    };
  }

  /**
   * Stops the events and aborts the work begun by them. The list stays as it is, and open devices
   * are not closed.
   */
  override dispose(): void {
    this.abortController.abort();
    this.usbInterface.onconnect = null;
    this.usbInterface.ondisconnect = null;
  }

  protected emitChange(): void {
    this.emit('transport-interface-change', this.devicesToDescriptors());
  }

  protected async onConnect(device: UsbDevice): Promise<void> {
    this.logger.debug(`usb: onconnect: ${this.formatDeviceForLog(device)}`);
    try {
      const created = await this.createConnected(device);
      const replugged: DeviceEntry[] = [];
      // Entries whose device is listed with an older handle are collected in replugged, and the
      // old entry is removed. The others are in the list when the first event goes out.
      for (const entry of created) this.addConnected(entry, replugged);
      this.emitChange();
      if (!replugged.length) return;
      // Listeners see the device gone, and then back.
      this.devices.push(...replugged);
      this.emitChange();
    } catch (cause) {
      this.logger.error(`usb: createDevices error: ${messageOf(cause)}`);
    }
  }

  protected async createConnected(device: UsbDevice): Promise<DeviceEntry[]> {
    // loadSerialNumber is skipped for open handles, so closing comes first. If close fails,
    // onConnect logs the error and the device is not listed.
    if (device.opened) {
      this.logger.debug('usb: onconnect: device already opened, closing');
      await device.close();
    }
    return this.createDevices([device], this.abortController.signal);
  }

  private addConnected(entry: DeviceEntry, replugged: DeviceEntry[]): void {
    const index = this.devices.findIndex(({ path }) => path === entry.path);
    const known = this.devices[index];
    // A placeholder path doesn't identify a device, because createDevices counts from 1 in every
    // call: two silent devices that connect one after the other both come as bootloader1. The
    // second is added and doesn't replace the first.
    if (!known || (isPlaceholder(entry.path) && !isSameDevice(known.device, entry.device)))
      this.devices.push(entry);
    else if (hasStaleHandle(known.device, entry.device)) {
      this.devicePendingTransferIn.delete(known.device);
      this.devices.splice(index, 1);
      replugged.push(entry);
    } else if (!this.isOpen(known)) this.devices[index] = entry;
  }

  private isOpen = ({ path, device }: DeviceEntry) =>
    device.opened || this.devicesOpening.has(path);

  protected async onDisconnect(device: UsbDevice): Promise<void> {
    const serialNumber = safeSerialNumber(device);
    // Without a serial number the handle can't be traced to its path, so the whole list is made
    // anew. enumerate returns its failures as results, so the event is sent even if it fails.
    if (!serialNumber) {
      this.logger.debug('usb: ondisconnect: device without serial number, re-enumerating');
      await this.enumerate();
      this.emitChange();
      return;
    }
    const index = this.devices.findIndex(({ path }) => path === serialNumber);
    // When the device was plugged in again, the listed handle may already be the new one. The late
    // disconnect of the old handle must then leave the entry alone.
    const known = this.devices[index];
    if (!known) this.logger.error('usb: device that should be removed does not exist in state');
    else if (!hasStaleHandle(device, known.device)) {
      this.devices.splice(index, 1);
      this.devicePendingTransferIn.delete(known.device);
      this.emitChange();
    }
  }

  async enumerate(signal?: AbortSignal): Promise<TransportResult<DescriptorApiLevel[]>> {
    try {
      this.logger.debug('usb: enumerate');
      let fresh: DeviceEntry[];
      let changes: number;
      do {
        // A list that was asked for before a device came would take that device away again.
        changes = this.changes;
        // An abort here only ends the waiting, as there is no device to reset.
        const handles = await this.abortableMethod(
          () => this.synchronizeGetDevices(() => this.usbInterface.getDevices()),
          { signal },
        );
        fresh = await this.createDevices(handles, signal);
      } while (changes !== this.changes);
      // No await lies between the last comparison of the counts and this call, so no event can
      // slip in before the list is replaced.
      this.takeEnumerated(fresh);
      return success(this.devicesToDescriptors());
    } catch (cause) {
      return this.unknownError(cause);
    }
  }

  /**
   * For a device that was plugged in again, listeners first get a list without it. The event with
   * it back is not sent from here; the caller of enumerate finds the device in the result.
   */
  protected takeEnumerated(fresh: DeviceEntry[]): void {
    const { reconciled, replugged } = this.reconcileDevices(fresh);
    this.devices = reconciled;
    if (!replugged.length) return;
    if (this.listenerCount('transport-interface-change')) this.emitChange();
    this.devices.push(...replugged);
  }

  /** An open handle outlives an enumeration, unless its device was plugged in again meanwhile. */
  private reconcileDevices(fresh: DeviceEntry[]) {
    const reconciled: DeviceEntry[] = [];
    const replugged: DeviceEntry[] = [];
    const present = new Set(fresh.map(({ path }) => path));
    // Transfers of devices that are no longer present are forgotten, even if they have not
    // settled.
    for (const { path, device } of this.devices)
      if (!present.has(path)) this.devicePendingTransferIn.delete(device);
    for (const entry of fresh) {
      const known = this.devices.find(({ path }) => path === entry.path);
      // A handle that is neither open nor being opened has no state worth keeping, so the fresh
      // entry takes its place.
      if (!known || !this.isOpen(known)) reconciled.push(entry);
      else if (hasStaleHandle(known.device, entry.device)) {
        this.devicePendingTransferIn.delete(known.device);
        replugged.push(entry);
      } else {
        // Placeholders are numbered anew in each listing. Say A is open as bootloader1 and B is
        // bootloader2: once A is unplugged, B is listed as bootloader1, and keeping the known
        // entry would leave the path with A's handle.
        const isKept = !isPlaceholder(entry.path) || isSameDevice(known.device, entry.device);
        reconciled.push(isKept ? known : entry);
      }
    }
    return { reconciled, replugged };
  }

  /** Those that show a serial number, or never will, only need their path. */
  private filterDevices(handles: UsbDevice[]) {
    const isHid = (device: UsbDevice) => this.matchDeviceType(device) === DEVICE_TYPE.TypeQ1Hid;
    return { pathsOnly: handles.filter(isHid), others: handles.filter((device) => !isHid(device)) };
  }

  protected createDevices(handles: UsbDevice[], signal?: AbortSignal): Promise<DeviceEntry[]> {
    return this.synchronizeCreateDevices(async () => {
      // Starts again with every call, so a placeholder number holds for one batch only.
      let counter = 0;
      const createEntry = (device: UsbDevice): DeviceEntry => {
        const serialNumber = this.readSerialNumber(device);
        if (serialNumber) return { path: PathInternal(serialNumber), device };
        this.logger.debug('usb: device without serial number!');
        return { path: PathInternal(`${PLACEHOLDER_PREFIX}${++counter}`), device };
      };
      const { pathsOnly, others } = this.filterDevices(handles);
      // One rejection would lose the whole batch. A device that can't be opened for its serial
      // number therefore gets a placeholder, and only an abort is let through.
      const created = await Promise.all(
        others.map(async (device) => {
          this.logger.debug(`usb: creating device ${this.formatDeviceForLog(device)}`);
          if (this.forceReadSerialOnConnect && !device.opened && !this.readSerialNumber(device))
            await this.loadSerialNumber(device, signal).catch((cause) =>
              this.onSerialNumberMissing(cause, signal),
            );
          return createEntry(device);
        }),
      );
      // HID devices come last whatever their place among the handles, and they are never opened
      // for a serial number.
      return [...created, ...pathsOnly.map(createEntry)];
    });
  }

  /**
   * Used wherever createDevices or loadSerialNumber needs the serial number, so an override
   * changes the path that a device gets.
   */
  protected readSerialNumber(device: UsbDevice): string | undefined {
    return safeSerialNumber(device);
  }

  /**
   * Returning normally means that the device goes on without a serial number; throwing ends
   * createDevices.
   */
  protected onSerialNumberMissing(cause: unknown, signal?: AbortSignal): void {
    if (signal?.aborted) throw cause;
  }

  protected async loadSerialNumber(device: UsbDevice, signal?: AbortSignal): Promise<void> {
    this.logger.debug('usb: loadSerialNumber');
    try {
      await this.abortableMethod(() => device.open(), { signal });
      this.logger.debug(
        `usb: loadSerialNumber done, serialNumber: ${this.readSerialNumber(device)}`,
      );
    } catch (cause) {
      this.logger.error(`usb: loadSerialNumber error: ${messageOf(cause)}`);
      throw cause;
    } finally {
      // Also runs after a failure, so the device isn't left open by the look at its serial number.
      // An error from close is dropped in favour of the one from open.
      if (device.opened) await device.close().catch(() => {});
    }
  }

  devicesToDescriptors(): DescriptorApiLevel[] {
    // Built anew at each call from the current handles. A placeholder path is not given out as an
    // id, since it may belong to another device next time.
    return this.devices.map(({ path, device }) => ({
      path,
      type: this.matchDeviceType(device),
      product: device.productId,
      vendor: device.vendorId,
      id: isPlaceholder(path) ? null : path,
      apiType: 'usb',
      model: readSafely(() => getUSBDescriptorModel(device)) ?? DescriptorModel.UNKNOWN,
    }));
  }

  /**
   * The order matters: version 2 is settled first, then the bootloader product, whatever the
   * vendor. What is left is HID if both ids match, and otherwise counts as TypeQ1Webusb.
   */
  matchDeviceType(device: UsbDevice): DEVICE_TYPE {
    const isBootloader = device.productId === USB.WEBUSB_BOOTLOADER_PRODUCT;
    if (device.deviceVersionMajor === 2)
      return isBootloader ? DEVICE_TYPE.TypeQ2Boot : DEVICE_TYPE.TypeQ2;
    if (isBootloader) return DEVICE_TYPE.TypeQ1WebusbBoot;
    const isHid = device.vendorId === USB.Q1_HID_VENDOR && device.productId === USB.Q1_HID_PRODUCT;
    return isHid ? DEVICE_TYPE.TypeQ1Hid : DEVICE_TYPE.TypeQ1Webusb;
  }

  formatDeviceForLog(device: UsbDevice): string {
    // Texts that can't be read are undefined, and JSON.stringify leaves their keys out.
    return JSON.stringify({
      productName: readSafely(() => device.productName),
      manufacturerName: readSafely(() => device.manufacturerName),
      serialNumber: readSafely(() => device.serialNumber),
      vendorId: device.vendorId,
      productId: device.productId,
      deviceVersionMajor: device.deviceVersionMajor,
      deviceVersionMinor: device.deviceVersionMinor,
      opened: device.opened,
    });
  }

  /** Asked anew after every wait: connect and disconnect events change the list meanwhile. */
  protected findDevice(path: PathInternal): UsbDevice | undefined {
    return this.devices.find((entry) => entry.path === path)?.device;
  }

  // One device.

  async openDevice(path: PathInternal, options: OpenOptions): Promise<TransportResult> {
    for (let attempt = 0; attempt < OPEN_ATTEMPTS; attempt++) {
      this.logger.debug(`usb: openDevice attempt ${attempt}`);
      const result = await this.openInternal(path, options);
      if (result.success || options.signal?.aborted) return result;
      // Waits 0, 100, 200, 300 and 400 ms after the five attempts, about a second in all. The
      // abort is checked before each wait, not during it.
      await resolveAfter(100 * attempt);
    }
    return this.openInternal(path, options);
  }

  /**
   * Opens, selects the configuration, resets if asked and claims the interface, in that order.
   * Only a missing device and a failure to open or claim end it with an error; the steps in
   * between just log theirs.
   */
  protected async openInternal(
    path: PathInternal,
    { signal, reset = false }: OpenOptions,
  ): Promise<TransportResult> {
    const device = this.findDevice(path);
    if (!device) return error({ code: DEVICE_NOT_FOUND });
    const describe = () => `device: ${this.formatDeviceForLog(device)}`;

    try {
      this.logger.debug('usb: device.open');
      this.devicesOpening.add(path);
      await this.abortableMethod(() => device.open(), { signal });
      this.logger.debug(`usb: device.open done. ${describe()}`);
    } catch (cause) {
      this.logger.error(`usb: device.open error ${cause}`);
      return this.isAccessRefused(messageOf(cause))
        ? error({ code: LIBUSB_ERROR_ACCESS })
        : error({ code: INTERFACE_UNABLE_TO_OPEN_DEVICE, message: messageOf(cause) });
    } finally {
      this.devicesOpening.delete(path);
    }

    const { CONFIGURATION_ID } = USB;
    // Also true when the configuration can't be read, and then it is selected again.
    if (readConfiguration(device)?.configurationValue !== CONFIGURATION_ID) {
      try {
        this.logger.debug(`usb: device.selectConfiguration ${CONFIGURATION_ID}`);
        await this.abortableMethod(() => device.selectConfiguration(CONFIGURATION_ID), { signal });
        this.logger.debug(`usb: device.selectConfiguration done: ${CONFIGURATION_ID}.`);
      } catch (cause) {
        this.logger.error(`usb: device.selectConfiguration error ${cause}. ${describe()}`);
      }
    }
    if (reset) {
      this.logger.debug('usb: device.reset');
      await this.resetDevice(path);
      this.logger.debug('usb: device.reset done.');
    }

    const { interfaceId } = this;
    // Happens when the device was already open with this interface, for example on a second
    // openDevice.
    if (isInterfaceClaimed(device, interfaceId)) return success(undefined);
    try {
      this.logger.debug(`usb: device.claimInterface: ${interfaceId}`);
      await this.abortableMethod(() => device.claimInterface(interfaceId), { signal });
      this.logger.debug(`usb: device.claimInterface done: ${interfaceId}.`);
      return success(undefined);
    } catch (cause) {
      this.logger.error(`usb: device.claimInterface error ${cause}.`);
      return error({ code: INTERFACE_UNABLE_TO_OPEN_DEVICE, message: messageOf(cause) });
    }
  }

  /**
   * Hosts word the refusal differently. The second text is compared without regard to case, so
   * "Permission denied by user" counts too.
   */
  protected isAccessRefused(message: string): boolean {
    return (
      message.includes('LIBUSB_ERROR_ACCESS') || message.toLowerCase().includes('permission denied')
    );
  }

  /**
   * Resets, releases and closes, looking the device up again before each step because it may leave
   * meanwhile. If it is gone or closed by then, that is a success. A failed release doesn't keep
   * the device from being closed.
   */
  async closeDevice(path: PathInternal): Promise<TransportResult> {
    const device = this.findDevice(path);
    if (!device) return error({ code: DEVICE_NOT_FOUND });
    this.logger.debug(`usb: closeDevice. device.opened: ${device.opened}`);
    // A USB reset affects the whole device and not one interface, so closing the debug link would
    // also disturb traffic on the other one.
    if (device.opened && !this.debugLink) await this.resetDevice(path);

    const { interfaceId } = this;
    const claimed = this.findDevice(path);
    if (claimed?.opened && isInterfaceClaimed(claimed, interfaceId)) {
      try {
        this.logger.debug(`usb: device.releaseInterface: ${interfaceId}`);
        await this.synchronizeResetDevice(() => claimed.releaseInterface(interfaceId));
        this.logger.debug(`usb: device.releaseInterface done: ${interfaceId}.`);
      } catch (cause) {
        this.logger.error(`usb: releaseInterface error ${cause}.`);
      }
    }

    const opened = this.findDevice(path);
    if (!opened?.opened) return success(undefined);
    try {
      this.logger.debug('usb: device.close');
      await this.synchronizeResetDevice(() => opened.close());
      this.logger.debug('usb: device.close done.');
      return success(undefined);
    } catch (cause) {
      this.logger.debug(`usb: device.close error ${cause}.`);
      return error({ code: INTERFACE_UNABLE_TO_CLOSE_DEVICE, message: messageOf(cause) });
    }
  }

  async resetDevice(path: PathInternal): Promise<void> {
    const device = this.findDevice(path);
    if (!device) return this.logger.debug('usb: resetDevice: device not found');
    // An abort and the write watchdog can both ask for a reset of the same device; only the first
    // one starts it.
    if (this.deviceResetMap.has(path))
      return this.logger.debug('usb: resetDevice: device reset already running');
    this.deviceResetMap.add(path);
    try {
      this.logger.debug('usb: resetDevice: device.reset');
      await this.synchronizeResetDevice(() => device.reset());
      this.logger.debug('usb: resetDevice: device.reset done');
    } catch (cause) {
      // Logged and not thrown, so callers can't tell from the promise whether the reset worked.
      this.logger.error(`usb: resetDevice: device.reset error: ${messageOf(cause)}`);
    } finally {
      this.deviceResetMap.delete(path);
    }
  }

  async read(
    path: PathInternal,
    { signal }: { signal?: AbortSignal } = {},
  ): Promise<TransportResult<Uint8Array>> {
    const device = this.findDevice(path);
    if (!device) return error({ code: DEVICE_NOT_FOUND });
    try {
      this.logger.debug('usb: device.transferIn');
      // Several readers may share the pending transfer, so the reset for one that gives up affects
      // them all.
      const onAbort = () => this.resetDevice(path);
      const { status, data } = await this.abortableMethod(() => this.getTransferIn(device), {
        signal,
        onAbort,
      });
      const length = data?.byteLength ?? 0;
      this.logger.debug(`usb: device.transferIn done. status: ${status}, byteLength: ${length}.`);
      // The offset and length matter because the DataView may cover only part of its buffer.
      if (data && length)
        return success(new Uint8Array(data.buffer, data.byteOffset, data.byteLength));
      this.logger.warn('usb: device.transferIn error: empty data buffer');
      // An empty packet is a success with no bytes, which the caller has to expect.
      return success(new Uint8Array());
    } catch (cause) {
      this.logger.error(`usb: device.transferIn error ${cause}`);
      return this.handleReadWriteError(cause);
    }
  }

  /** One at a time: a reader that gave up leaves its transfer to the next one. */
  protected getTransferIn(device: UsbDevice): ReturnType<UsbDevice['transferIn']> {
    const pending = this.devicePendingTransferIn.get(device);
    if (pending) return pending;
    const transfer = device.transferIn(this.endpointId, this.chunkSize, this.transferOptions);
    this.devicePendingTransferIn.set(device, transfer);
    const forget = () => {
      // By the time this transfer settles, the entry may have been removed and a newer transfer
      // set for the same handle. That one must stay.
      if (this.devicePendingTransferIn.get(device) === transfer)
        this.devicePendingTransferIn.delete(device);
    };
    transfer.then(forget, forget);
    return transfer;
  }

  async write(
    path: PathInternal,
    bytes: Uint8Array,
    { signal }: { signal?: AbortSignal } = {},
  ): Promise<TransportResult> {
    const device = this.findDevice(path);
    if (!device) return error({ code: DEVICE_NOT_FOUND });
    let data = bytes as Uint8Array<ArrayBuffer>;
    // Without native chunking each call sends exactly one packet: a single byte goes out as 64
    // bytes, the rest zeros. More than chunkSize bytes make set throw a RangeError.
    if (!this.nativeWriteChunking && bytes.length !== this.chunkSize) {
      data = new Uint8Array(this.chunkSize);
      data.set(bytes);
    }
    const onAbort = () => this.resetDevice(path);
    // 200 bytes at 64 per packet are 4 packets, so 3 further ones and a limit of 1030 ms.
    const furtherPackets = Math.ceil(data.length / this.chunkSize) - 1;
    // Works without a signal too. The reset is meant to make the hanging transferOut reject, and
    // that rejection ends the write.
    const watchdog = setTimeout(
      () => {
        this.logger.debug('usb: device.transfer out take suspiciously long. timing out.');
        void onAbort();
      },
      WRITE_TIMEOUT + furtherPackets * FURTHER_PACKET,
    );
    try {
      this.logger.debug('usb: device.transferOut');
      const { status } = await this.abortableMethod(
        () => device.transferOut(this.endpointId, data, this.transferOptions),
        { signal, onAbort },
      );
      this.logger.debug('usb: device.transferOut done.');
      if (status === 'ok') return success(undefined);
      this.logger.error(`usb: device.transferOut status not ok: ${status}`);
      // Thrown to the catch just below, so that a bad status takes the same way as a failed
      // transfer.
      throw new Error('transfer out status not ok');
    } catch (cause) {
      return this.handleReadWriteError(cause);
    } finally {
      clearTimeout(watchdog);
    }
  }

  /**
   * Looked for anywhere in the message, with regard to case. Subclasses can replace the list for
   * hosts that word it otherwise.
   */
  protected readonly disconnectionTexts: readonly string[] = [
    'Disconnected',
    'Stall',
    'Fault',
    'error: Unknown',
    INTERFACE_DATA_TRANSFER,
    'The device was disconnected.',
  ];

  /**
   * The texts are checked first, so a transfer broken by the watchdog's reset is reported as a
   * disconnection if its message contains one of them.
   */
  protected handleReadWriteError(cause: unknown) {
    const message = messageOf(cause);
    return this.disconnectionTexts.some((text) => message.includes(text))
      ? error({ code: DEVICE_DISCONNECTED_DURING_ACTION })
      : this.unknownError(cause, READ_WRITE_ERRORS);
  }

  /** Ends with the method, or as soon as the signal's abort has been dealt with. */
  protected async abortableMethod<T>(
    method: () => Promise<T>,
    { signal, onAbort }: { signal?: AbortSignal; onAbort?: () => Promise<void> },
  ): Promise<T> {
    if (!signal) return method();
    // The method is never started and onAbort isn't called, so a signal that was aborted
    // beforehand causes no reset.
    if (signal.aborted) throw new Error(ABORTED_BY_SIGNAL);
    let abortListener!: () => void;
    const aborted = new Promise<never>((_, reject) => {
      abortListener = async () => {
        this.logger.debug('usb: abortableMethod onAbort start');
        // The rejection waits until onAbort is done, so whoever gets the abort error knows that
        // the reset is over. A failing onAbort doesn't prevent it.
        await onAbort?.().catch(() => {});
        this.logger.debug('usb: abortableMethod onAbort done');
        reject(new Error(ABORTED_BY_SIGNAL));
      };
    });
    signal.addEventListener('abort', abortListener, { once: true });
    const result = method().catch((cause) => {
      this.logger.debug(`usb: abortableMethod method() aborted: ${signal.aborted} ${cause}`);
      // The reset typically makes the method fail first, with a text such as "Stall". Returning
      // aborted hides that failure, and the caller sees ABORTED_BY_SIGNAL.
      if (signal.aborted) return aborted;
      throw cause;
    });
    try {
      return await Promise.race([result, aborted]);
    } finally {
      // A signal can outlive one transfer. If the listener stayed, a later abort would reset the
      // device for a transfer that ended long ago.
      signal.removeEventListener('abort', abortListener);
    }
  }
}
