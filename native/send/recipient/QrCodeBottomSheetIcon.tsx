import { PressableOpacity, useBottomSheetModal } from '@velto-native/atoms';
import { Icon } from '@velto-native/icons';
import { Translation, useTranslate } from '@velto-native/intl';
import { ScanQRBottomSheet } from '@velto-native/qr-code';
import { useNativeStyles } from '@velto-native/theme';

type QrCodeBottomSheetIconProps = { onCodeScanned: (data: string) => void };

export function QrCodeBottomSheetIcon({ onCodeScanned }: QrCodeBottomSheetIconProps) {
  const { bottomSheetRef, openModal, closeModal } = useBottomSheetModal();
  const { spacings } = useNativeStyles().utils;
  const { translate } = useTranslate();
  return (
    <>
      <PressableOpacity
        accessibilityRole="button"
        accessibilityLabel={translate('moduleSend.outputs.scan')}
        hitSlop={spacings.sp8}
        onPress={openModal}
        testID="@send/scan"
      >
        <Icon name="qrCode" size="large" />
      </PressableOpacity>
      <ScanQRBottomSheet
        ref={bottomSheetRef}
        title={<Translation id="moduleSend.outputs.recipients.addressQrLabel" />}
        onCodeScanned={onCodeScanned}
        onClose={closeModal}
      />
    </>
  );
}
