export { SimulatedUsbHost } from './usbHost';
