import { BleManager } from 'react-native-ble-plx';
import type { BleCentral } from './central';

export { BleErrorCode } from 'react-native-ble-plx';

export const createCentral = (): BleCentral => new BleManager();
