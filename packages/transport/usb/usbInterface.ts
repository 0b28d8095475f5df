// What we need of a USB host: the shape of the web platform's `navigator.usb`.

export type UsbTransferOptions = { timeout?: number };

export type UsbConfiguration = {
  configurationValue: number;
  interfaces: readonly { interfaceNumber: number; claimed: boolean }[];
};

export type UsbDevice = {
  readonly opened: boolean;
  readonly productName?: string | null;
  readonly manufacturerName?: string | null;
  readonly serialNumber?: string | null;
  readonly vendorId: number;
  readonly productId: number;
  readonly deviceVersionMajor: number;
  readonly deviceVersionMinor: number;
  readonly configuration?: UsbConfiguration | null;
  open(): Promise<void>;
  close(): Promise<void>;
  reset(): Promise<void>;
  selectConfiguration(value: number): Promise<void>;
  claimInterface(number: number): Promise<void>;
  releaseInterface(number: number): Promise<void>;
  transferIn(
    endpoint: number,
    length: number,
    options?: UsbTransferOptions,
  ): Promise<{ status?: string; data?: DataView }>;
  transferOut(
    endpoint: number,
    bytes: Uint8Array<ArrayBuffer>,
    options?: UsbTransferOptions,
  ): Promise<{ status?: string }>;
};

type Listener = ((event: { device: UsbDevice }) => void) | null;

export type UsbInterface = {
  getDevices(): Promise<UsbDevice[]>;
  onconnect: Listener;
  ondisconnect: Listener;
};
