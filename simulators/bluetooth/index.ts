export { BLE_ERROR, getBluetoothId, SimulatedCentral } from './central';
