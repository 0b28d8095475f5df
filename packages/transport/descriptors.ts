import type { Brand } from '@korvel/utils';

export type Session = Brand<string, 'Session'>;
export const Session = (value: number | string) => String(value) as Session;

/** The id that callers use for a device. */
export type PathPublic = Brand<string, 'PathPublic'>;
export const PathPublic = (value: number | string) => String(value) as PathPublic;

/** What the link itself calls a device: a serial number, a placeholder, a Bluetooth id. */
export type PathInternal = Brand<string, 'PathInternal'>;
export const PathInternal = (value: string) => value as PathInternal;

export enum DEVICE_TYPE {
  TypeQ1Hid = 0,
  TypeQ1Webusb = 1,
  TypeQ1WebusbBoot = 2,
  TypeQ2 = 3,
  TypeQ2Boot = 4,
}

/** The device's model as far as a link sees it before any message. */
export enum DescriptorModel {
  UNKNOWN = 0,
  QA10 = 1,
  QB20 = 2,
  QC20 = 3,
  QD31 = 4,
  QE30 = 5,
  QF30 = 6,
}

export type ApiType = 'usb' | 'bluetooth';

/** A device as a link reports it. */
export type DescriptorApiLevel = {
  path: PathInternal;
  type: DEVICE_TYPE;
  product?: number;
  vendor?: number;
  /** The device's own: a USB serial number or a Bluetooth id. */
  id: string | null;
  apiType: ApiType;
  model: DescriptorModel;
};

/** A device as a transport reports it. */
export type TransportDescriptor = Omit<DescriptorApiLevel, 'path'> & {
  path: PathPublic;
  /** Of whoever holds the device now. */
  session: Session | null;
  /** The `id` of the transport that holds it. */
  sessionOwner?: string;
  debug?: boolean;
  debugSession?: string | null;
};

const USB_PRODUCTS: Record<string, DescriptorModel> = {
  KORVEL: DescriptorModel.QB20,
  'Korvel Zenta 3': DescriptorModel.QD31,
  'Korvel Zenta 5': DescriptorModel.QE30,
  'Korvel Zenta 7': DescriptorModel.QF30,
};

export function getUSBDescriptorModel(device: {
  deviceVersionMajor: number;
  productName?: string | null;
}): DescriptorModel {
  if (device.deviceVersionMajor === 1) return DescriptorModel.QA10;
  if (device.deviceVersionMajor !== 2) return DescriptorModel.UNKNOWN;
  const name = device.productName ?? '';
  return Object.hasOwn(USB_PRODUCTS, name) ? USB_PRODUCTS[name]! : DescriptorModel.UNKNOWN;
}

export const getBLEDescriptorModel = (value: unknown): DescriptorModel =>
  typeof value === 'number' && DescriptorModel[value] !== undefined
    ? value
    : DescriptorModel.UNKNOWN;
