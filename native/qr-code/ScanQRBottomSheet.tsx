import { type BottomSheetHandle, BottomSheetModal, VStack } from '@velto-native/atoms';
import { type ReactNode, type Ref, useRef } from 'react';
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

type WaysToCodeProps = Pick<ScanQRBottomSheetProps, 'onClose' | 'onCodeScanned'>;

/** Lives as long as the sheet is on screen: the camera still sees other codes while that closes. */
function WaysToCode({ onClose, onCodeScanned }: WaysToCodeProps) {
  const isTaken = useRef(false);
  const takeCode = (data: string) => {
    if (isTaken.current) return;
    isTaken.current = true;
    onCodeScanned(data);
    onClose();
  };
  return (
    <>
      <QRCodeScanner onCodeScanned={takeCode} />
      <PickQRFromGalleryButton onImagePicked={takeCode} onError={onClose} />
    </>
  );
}

export function ScanQRBottomSheet({
  ref,
  title,
  onClose,
  onCodeScanned,
  spacing = 50,
  children,
}: ScanQRBottomSheetProps) {
  return (
    <BottomSheetModal ref={ref} title={title} isCloseDisplayed onClose={onClose}>
      <VStack paddingTop="sp32" style={{ gap: spacing }}>
        <WaysToCode onClose={onClose} onCodeScanned={onCodeScanned} />
        {children}
      </VStack>
    </BottomSheetModal>
  );
}
