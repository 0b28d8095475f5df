// iPhones are no hosts for devices on a cable.
export { WebUSB } from './webUsb.web';
