// What the app asks of a phone's Bluetooth. `react-native-ble-plx` has just this shape, and so has the
// simulated phone.

export type BleError = Error & {
  errorCode: number;
  iosErrorCode?: number | null;
  /** In the system's own words. */
  reason?: string | null;
};

export type Peripheral = {
  id: string;
  name: string | null;
  localName?: string | null;
  /** Base64: the number of the company (2 bytes), then what that likes to tell. */
  manufacturerData: string | null;
  mtu: number;
};

export type BleSubscription = { remove: () => void };
export type BleListener<T> = (error: BleError | null, value: T | null) => void;

/** Services and characteristics are named by their ids, values are base64. */
export type BleCentral = {
  /** "PoweredOn", "PoweredOff", "Unauthorized", "Unsupported", or nobody knows yet. */
  onStateChange: (listener: (state: string) => void, emitCurrentState?: boolean) => BleSubscription;
  startDeviceScan: (
    services: string[] | null,
    options: { allowDuplicates?: boolean; scanMode?: number } | null,
    listener: BleListener<Peripheral>,
  ) => Promise<void>;
  stopDeviceScan: () => Promise<void>;
  /** Those of the given ids that the phone has met. */
  devices: (ids: string[]) => Promise<Peripheral[]>;
  /** Those that the phone is connected to, for whatever app. */
  connectedDevices: (services: string[]) => Promise<Peripheral[]>;
  isDeviceConnected: (id: string) => Promise<boolean>;
  connectToDevice: (
    id: string,
    options?: { requestMTU?: number; timeout?: number },
  ) => Promise<Peripheral | null>;
  cancelDeviceConnection: (id: string) => Promise<unknown>;
  onDeviceDisconnected: (id: string, listener: BleListener<Peripheral>) => BleSubscription;
  discoverAllServicesAndCharacteristicsForDevice: (id: string) => Promise<unknown>;
  characteristicsForDevice: (id: string, service: string) => Promise<{ uuid: string }[]>;
  writeCharacteristicWithResponseForDevice: WriteCharacteristic;
  writeCharacteristicWithoutResponseForDevice: WriteCharacteristic;
  /** Until the device is disconnected. */
  monitorCharacteristicForDevice: (
    id: string,
    service: string,
    characteristic: string,
    listener: BleListener<{ value: string | null }>,
  ) => BleSubscription;
};

type WriteCharacteristic = (
  id: string,
  service: string,
  characteristic: string,
  value: string,
) => Promise<unknown>;
