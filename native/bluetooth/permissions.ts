import { osVersion } from 'expo-device';
import { Platform } from 'react-native';
import { checkMultiple, PERMISSIONS, requestMultiple } from 'react-native-permissions';
import { type Permission, queryBluetoothPermission } from './queryBluetoothPermission';

const { ACCESS_FINE_LOCATION, BLUETOOTH_CONNECT, BLUETOOTH_SCAN } = PERMISSIONS.ANDROID;
const permissions = {
  location: ACCESS_FINE_LOCATION,
  scan: BLUETOOTH_SCAN,
  connect: BLUETOOTH_CONNECT,
  bluetooth: PERMISSIONS.IOS.BLUETOOTH,
} satisfies Record<Permission, string>;

/** Asks the system what the user has allowed, or the user. */
export const askForBluetooth = (whom: 'system' | 'user'): Promise<string> =>
  queryBluetoothPermission({ name: Platform.OS, version: osVersion }, async (names) => {
    const wanted = names.map((name) => permissions[name]);
    const answers = await (whom === 'user' ? requestMultiple(wanted) : checkMultiple(wanted));
    return wanted.map((permission) => answers[permission]);
  });
