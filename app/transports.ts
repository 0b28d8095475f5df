import { isWeb } from '@korvel/env-utils';
import { BridgeTransport } from '@korvel/transport';
import { NativeBluetoothTransport } from '@velto-native/bluetooth';
import { NativeUsbTransport } from '@velto-native/usb';
import { isDevice } from 'expo-device';

const constructors = { NativeUsbTransport, NativeBluetoothTransport, BridgeTransport };
type TransportName = keyof typeof constructors;

/** A phone reaches devices by itself; an emulator asks the bridge daemon. */
const getTransportNames = (isPhone: boolean): TransportName[] =>
  isPhone ? ['NativeUsbTransport', 'NativeBluetoothTransport'] : ['BridgeTransport'];

const transportNames: TransportName[] = isWeb()
  ? // A browser asks the daemon too, and has a borrowed phone's Bluetooth besides.
    ['BridgeTransport', 'NativeBluetoothTransport']
  : getTransportNames(isDevice);

export const createTransports = () => transportNames.map((name) => new constructors[name]());
