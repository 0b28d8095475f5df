import { isWeb } from '@korvel/env-utils';
import { BridgeTransport } from '@korvel/transport';
import { NativeUsbTransport } from '@velto-native/usb';
import { isDevice } from 'expo-device';

type Transport = BridgeTransport | NativeUsbTransport;
type TransportName = 'NativeUsbTransport' | 'NativeBluetoothTransport' | 'BridgeTransport';

/** A phone reaches devices by itself; an emulator or a browser asks the bridge daemon. */
export const getTransportNames = (isPhone: boolean): TransportName[] =>
  isPhone ? ['NativeUsbTransport', 'NativeBluetoothTransport'] : ['BridgeTransport'];

const transportNames = getTransportNames(isDevice && !isWeb());

const constructors: Record<TransportName, (new () => Transport) | undefined> = {
  NativeUsbTransport,
  NativeBluetoothTransport: undefined, // comes with the phone's Bluetooth
  BridgeTransport,
};

export const createTransports = (): Transport[] =>
  transportNames.flatMap((name) => {
    const Transport = constructors[name];
    return Transport ? [new Transport()] : [];
  });
