export { createKhpDriver } from './khpDriver';
export { signDefinition } from './signDefinition';
export { SimulatedUsbHost } from './usbHost';
export { acquireFirst, TestUsbTransport, unwrap } from './usbTransport';
