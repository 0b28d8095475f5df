import { useServices } from '@velto-common/redux-utils';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { Box, Card } from '@velto-native/atoms';
import { ClipboardCopyMenu } from '@velto-native/forms';
import { useTranslate } from '@velto-native/intl';
import { QRCode } from '@velto-native/qr-code';
import { prepareNativeStyle, type SpacingToken, useNativeStyles } from '@velto-native/theme';
import { TokenIcon } from '@velto-native/tokens';
import type { NetworkSymbol } from '@velto-networks/core';

/** The light around the code that readers need. */
export const RECEIVE_QR_CODE_PADDING: SpacingToken = 'sp16';

export const receiveQRCodeCardStyle = prepareNativeStyle(() => ({
  alignSelf: 'center',
  overflow: 'hidden',
}));

type ContainerSize = { qrCodeSize: number; paddingHorizontal: number; paddingVertical: number };

export const receiveQRCodeContainerStyle = prepareNativeStyle<ContainerSize>(
  ({ colors }, { qrCodeSize, paddingHorizontal, paddingVertical }) => ({
    width: qrCodeSize + paddingHorizontal,
    height: qrCodeSize + paddingVertical,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.surfaceFillRaised,
  }),
);

type ReceiveQRCodeContentProps = {
  address: string;
  networkSymbol: NetworkSymbol;
  tokenContract?: string;
  tokenSymbol?: string;
  qrCodeSize: number;
};

export function ReceiveQRCodeContent({
  address,
  networkSymbol,
  tokenContract,
  qrCodeSize,
}: ReceiveQRCodeContentProps) {
  const { translate } = useTranslate();
  return (
    <QRCode
      data={address}
      qrCodeSize={qrCodeSize}
      paddingHorizontal={RECEIVE_QR_CODE_PADDING}
      paddingVertical={RECEIVE_QR_CODE_PADDING}
      accessibilityLabel={translate('moduleReceive.qrCode')}
      testID="@receive/qr-code"
      centerIcon={
        <Box testID="@receive/qr-code-token-icon">
          <TokenIcon
            networkSymbol={networkSymbol}
            contractAddress={tokenContract}
            size="large"
            showNetworkIcon={tokenContract !== undefined}
          />
        </Box>
      }
    />
  );
}

type ReceiveQRCodeCardProps = ReceiveQRCodeContentProps & { onCopyAddress?: () => void };

export function ReceiveQRCodeCard({ onCopyAddress, ...content }: ReceiveQRCodeCardProps) {
  const { applyStyle, utils } = useNativeStyles();
  const padding = 2 * utils.spacings[RECEIVE_QR_CODE_PADDING];
  const { qrCodeSize } = content;
  const { analytics } = useServices(injectNativeAnalytics);
  const noteCopy = () => {
    analytics.report({ type: events.receiveQRCodeActionEvent.name, payload: { action: 'copy' } });
    onCopyAddress?.();
  };
  return (
    <ClipboardCopyMenu onCopy={noteCopy}>
      <Card noPadding noShadow style={applyStyle(receiveQRCodeCardStyle)}>
        <Box
          style={applyStyle(receiveQRCodeContainerStyle, {
            qrCodeSize,
            paddingHorizontal: padding,
            paddingVertical: padding,
          })}
        >
          <ReceiveQRCodeContent {...content} />
        </Box>
      </Card>
    </ClipboardCopyMenu>
  );
}
