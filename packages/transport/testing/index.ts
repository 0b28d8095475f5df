export { createKhpDriver } from './khpDriver';
export { SimulatedUsbHost } from './usbHost';
