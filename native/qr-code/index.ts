export { QRCode } from './QRCode';
export { QRCodeScanner } from './QRCodeScanner';
export { ScanQRBottomSheet } from './ScanQRBottomSheet';
