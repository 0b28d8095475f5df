import { type BottomSheetHandle, BottomSheetModal, VStack } from '@velto-native/atoms';
import type { ReactNode, Ref } from 'react';
import { PickQRFromGalleryButton } from './PickQRFromGalleryButton';
import { QRCodeScanner } from './QRCodeScanner';

type ScanQRBottomSheetProps = {
  ref?: Ref<BottomSheetHandle>;
  title: ReactNode;
  onClose: () => void;
  onCodeScanned: (data: string) => void;
  /** Between the ways to a code. */
  spacing?: number;
  children?: ReactNode;
};

export function ScanQRBottomSheet({
  ref,
  title,
  onClose,
  onCodeScanned,
  spacing = 50,
  children,
}: ScanQRBottomSheetProps) {
  const handleCode = (data: string) => {
    onCodeScanned(data);
    onClose();
  };
  return (
    <BottomSheetModal ref={ref} title={title} isCloseDisplayed onClose={onClose}>
      <VStack paddingTop="sp32" style={{ gap: spacing }}>
        <QRCodeScanner onCodeScanned={handleCode} />
        <PickQRFromGalleryButton onImagePicked={handleCode} onError={onClose} />
        {children}
      </VStack>
    </BottomSheetModal>
  );
}
