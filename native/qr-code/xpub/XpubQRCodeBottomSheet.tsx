import { BottomSheetModal, VStack } from '@velto-native/atoms';
import { Translation } from '@velto-native/intl';
import { XpubQRCodeCard, XpubUnverifiedWarning, XpubViewOnlyWarning } from './pieces';
import type { useXpub } from './useXpub';

type XpubQRCodeBottomSheetProps = ReturnType<typeof useXpub>['sheet'];

export const XpubQRCodeBottomSheet = ({
  ref,
  stage,
  xpub,
  onContinue,
  onBack,
  onClose,
}: XpubQRCodeBottomSheetProps) => (
  <BottomSheetModal
    ref={ref}
    onClose={onClose}
    title={<Translation id="moduleAccountManagement.accountSettingsScreen.xpubBottomSheet.title" />}
  >
    {stage === 'deviceRequired' ? (
      <XpubViewOnlyWarning onContinue={onContinue} onBack={onBack} />
    ) : (
      <VStack spacing="sp16">
        {stage === 'unverified' && <XpubUnverifiedWarning />}
        <XpubQRCodeCard isXpubShown qrCodeData={xpub} />
      </VStack>
    )}
  </BottomSheetModal>
);
