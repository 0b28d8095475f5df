import { isWeb } from '@korvel/env-utils';
import { BridgeTransport } from '@korvel/transport';
import { getRandomUuid } from '@korvel/utils';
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

const HOST_ID = 'velto-host-id';

/** The same for as long as a browser tab lives: a page that was loaded anew takes back the device it had. */
function getTabId(): string | undefined {
  if (!isWeb()) return undefined;
  const id = sessionStorage.getItem(HOST_ID) ?? getRandomUuid();
  sessionStorage.setItem(HOST_ID, id);
  return id;
}

export const createTransports = () => {
  const id = getTabId();
  return transportNames.map((name) => new constructors[name]({ id }));
};
