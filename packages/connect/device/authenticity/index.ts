export { checkFirmwareHashWithRetries } from './firmwareHash';
