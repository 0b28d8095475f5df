export { createKhpDriver } from './khpDriver';
export { signDefinition } from './signDefinition';
export { SimulatedUsbHost } from './usbHost';
