export { PickQRFromGalleryButton } from './PickQRFromGalleryButton';
export { QRCode } from './QRCode';
export { QRCodeScanner } from './QRCodeScanner';
export { ScanQRBottomSheet } from './ScanQRBottomSheet';
export { useXpub } from './xpub/useXpub';
export { XpubQRCodeBottomSheet } from './xpub/XpubQRCodeBottomSheet';
