import { Button, Card, PictogramTitleHeader, Text, VStack } from '@velto-native/atoms';
import { ClipboardCopyMenu } from '@velto-native/forms';
import { Translation, useTranslate } from '@velto-native/intl';
import { QRCode } from '../QRCode';

const CARD_HEIGHT = 440;

const TEXTS = 'moduleAccountManagement.accountSettingsScreen.xpubBottomSheet';

export const XpubOverlayWarning = () => (
  <VStack flex={1} justifyContent="center" padding="sp16">
    <PictogramTitleHeader
      variant="warning"
      title={<Translation id="qrCode.cautionWarning.title" />}
      subtitle={<Translation id="qrCode.cautionWarning.subtitle" />}
    />
  </VStack>
);

type XpubQRCodeCardProps = { isXpubShown: boolean; qrCodeData: string };

export function XpubQRCodeCard({ isXpubShown, qrCodeData }: XpubQRCodeCardProps) {
  const { translate } = useTranslate();
  return (
    <Card
      style={{
        minHeight: CARD_HEIGHT,
        marginHorizontal: 8,
        marginTop: 8,
        alignItems: 'center',
        justifyContent: 'center',
      }}
      testID="@xpub/card"
    >
      {isXpubShown ? (
        <VStack alignItems="center" spacing="sp8" style={{ width: '100%' }}>
          <QRCode data={qrCodeData} testID="@xpub/qr-code" />
          <ClipboardCopyMenu
            value={qrCodeData}
            copyMessage={translate('qrCode.addressCopied')}
            style={{ maxWidth: '100%' }}
          >
            <Text variant="body-sm" textAlign="center" testID="@xpub/text">
              {qrCodeData}
            </Text>
          </ClipboardCopyMenu>
        </VStack>
      ) : (
        <XpubOverlayWarning />
      )}
    </Card>
  );
}

type XpubViewOnlyWarningProps = { onContinue: () => void; onBack: () => void };

export const XpubViewOnlyWarning = ({ onContinue, onBack }: XpubViewOnlyWarningProps) => (
  <VStack spacing="sp24" testID="@xpub/view-only">
    <VStack spacing="sp8">
      <Text variant="headline-sm" textAlign="center">
        <Translation id={`${TEXTS}.viewOnlyWarning.title`} />
      </Text>
      <Text color="contentSecondary" textAlign="center">
        <Translation id={`${TEXTS}.viewOnlyWarning.description`} />
      </Text>
    </VStack>
    <VStack spacing="sp16">
      <Button isFullWidth intent="warning" onPress={onContinue} testID="@xpub/continue">
        <Translation id={`${TEXTS}.viewOnlyWarning.primaryButton`} />
      </Button>
      <Button isFullWidth intent="warning" priority="secondary" onPress={onBack}>
        <Translation id={`${TEXTS}.viewOnlyWarning.secondaryButton`} />
      </Button>
    </VStack>
  </VStack>
);

export const XpubUnverifiedWarning = () => (
  <VStack paddingHorizontal="sp16" testID="@xpub/unverified">
    <PictogramTitleHeader
      variant="warning"
      title={<Translation id={`${TEXTS}.unverifiedWarning.title`} />}
      subtitle={<Translation id={`${TEXTS}.unverifiedWarning.subtitle`} />}
    />
  </VStack>
);
