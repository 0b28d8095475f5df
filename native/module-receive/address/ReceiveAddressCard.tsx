import { useNavigation } from '@react-navigation/native';
import { selectAccountByKey } from '@velto-common/accounts';
import { PORTFOLIO_TRACKER_DEVICE_STATE } from '@velto-common/device';
import { useSelector, useServices } from '@velto-common/redux-utils';
import type { Account } from '@velto-common/wallet-types';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import {
  BannerInline,
  type BottomSheetHandle,
  BottomSheetModal,
  Button,
  ButtonPair,
  HStack,
  PictogramTitleHeader,
  Text,
  VStack,
} from '@velto-native/atoms';
import { AddressGrid } from '@velto-native/formatters';
import { Icon } from '@velto-native/icons';
import { Translation } from '@velto-native/intl';
import {
  ReceiveAddressVerificationSource,
  ReceiveStackRoutes,
  RootStackRoutes,
} from '@velto-native/navigation';
import {
  createRenderer,
  prepareNativeTheme,
  StylesProvider,
  useIsTextLarge,
  useNativeStyles,
} from '@velto-native/theme';
import type { ReactNode, Ref } from 'react';
import { useWindowDimensions } from 'react-native';
import { useAddressCheck } from '../verification/checkedAddresses';
import { useReceiveAddressCopy, useReceiveAddressSharing } from './handingOut';
import { ReceiveQRCodeCard } from './ReceiveQRCode';

const LARGEST_QR_CODE = 232;
/** What stands beside the code on a narrow screen. */
const MARGINS = 96;

const lightTheme = prepareNativeTheme({ colorVariant: 'standard' });
const lightRenderer = createRenderer();

/** In every theme, so that cameras and eyes have it easy. */
const BlackOnWhite = ({ children }: { children: ReactNode }) => (
  <StylesProvider theme={lightTheme} renderer={lightRenderer}>
    <Paper>{children}</Paper>
  </StylesProvider>
);

function Paper({ children }: { children: ReactNode }) {
  const { colors, borders } = useNativeStyles().utils;
  return (
    <VStack
      alignItems="center"
      paddingBottom="sp20"
      paddingHorizontal="sp8"
      style={{
        backgroundColor: colors.surfaceFillRaised,
        borderRadius: borders.radii.r16,
        borderWidth: 1,
        borderColor: colors.surfaceBorderRaised,
        overflow: 'hidden',
      }}
    >
      {children}
    </VStack>
  );
}

type CheckSheetProps = {
  ref: Ref<BottomSheetHandle>;
  kind: 'copied' | 'shared';
  onVerify: () => void;
  onClose: () => void;
};

/** After an address was handed out. */
const CheckSheet = ({ ref, kind, onVerify, onClose }: CheckSheetProps) => (
  <BottomSheetModal
    ref={ref}
    title={<Translation id={`moduleReceive.${kind}Sheet.title`} />}
    testID={`@receive/${kind}-sheet`}
  >
    <VStack spacing="sp24">
      <Text color="contentSecondary">
        <Translation id={`moduleReceive.${kind}Sheet.description`} />
      </Text>
      <VStack spacing="sp12">
        <Button isFullWidth onPress={onVerify} testID="@receive/sheet/verify">
          <Translation id="moduleReceive.verify" />
        </Button>
        <Button
          isFullWidth
          intent="neutral"
          priority="secondary"
          onPress={onClose}
          testID="@receive/sheet/close"
        >
          <Translation id="generic.buttons.close" />
        </Button>
      </VStack>
    </VStack>
  </BottomSheetModal>
);

export type ShownAddress = { path: string; address: string };

type ReceiveAddressCardProps = {
  account: Account;
  shown: ShownAddress;
  tokenContract?: string;
};

/** Accounts that are only watched have no device here that could confirm anything. */
export const useIsWatchOnly = (accountKey: string): boolean =>
  useSelector((state) => {
    const account = selectAccountByKey(state, accountKey);
    return !account || account.deviceState === PORTFOLIO_TRACKER_DEVICE_STATE;
  });

export function useVerifyAddress(accountKey: string, addressPath: string) {
  const navigation = useNavigation();
  const { analytics } = useServices(injectNativeAnalytics);
  return (source: ReceiveAddressVerificationSource) => {
    analytics.report({ type: events.receiveStartVerificationEvent.name });
    navigation.navigate(RootStackRoutes.ReceiveStack, {
      screen: ReceiveStackRoutes.ReceiveAddressVerification,
      params: { accountKey, addressPath, source },
    });
  };
}

/** The backend, or whoever speaks for it, has named an address that the device doesn't know. */
const ForeignAddress = () => (
  <VStack spacing="sp24" testID="@receive/foreign-address">
    <PictogramTitleHeader
      variant="critical"
      title={<Translation id="moduleReceive.foreignAddress.title" />}
      subtitle={<Translation id="moduleReceive.foreignAddress.description" />}
    />
  </VStack>
);

export function ReceiveAddressCard({ account, shown, tokenContract }: ReceiveAddressCardProps) {
  const { key: accountKey, symbol } = account;
  const { address, path } = shown;
  const { width } = useWindowDimensions();
  const check = useAddressCheck(account, shown);
  const isWatchOnly = useIsWatchOnly(accountKey);
  const onVerifyAddress = useVerifyAddress(accountKey, path);
  const handOut = {
    address,
    isDeviceVerificationEnabled: !isWatchOnly && check !== 'confirmed',
    onVerifyAddress,
  };
  const copying = useReceiveAddressCopy(handOut);
  const sharing = useReceiveAddressSharing(handOut);
  if (check === 'foreign') return <ForeignAddress />;
  return (
    <VStack spacing="sp16">
      <BlackOnWhite>
        <ReceiveQRCodeCard
          address={address}
          networkSymbol={symbol}
          tokenContract={tokenContract}
          qrCodeSize={Math.min(LARGEST_QR_CODE, width - MARGINS)}
          onCopyAddress={copying.handleCopyAddress}
        />
        <AddressGrid address={address} testID="@receive/address" />
      </BlackOnWhite>
      {check === 'confirmed' && (
        <HStack
          alignItems="center"
          justifyContent="center"
          spacing="sp8"
          accessibilityLiveRegion="polite"
          testID="@receive/confirmed"
        >
          <Icon name="checkCircle" size="mediumLarge" color="contentBrand" />
          <Text variant="body-md-strong" color="contentBrand" style={{ flexShrink: 1 }}>
            <Translation id="moduleReceive.confirmed" />
          </Text>
        </HStack>
      )}
      <ButtonPair>
        <Button
          isFullWidth
          intent="neutral"
          priority="secondary"
          iconLeft="copy"
          onPress={copying.handleCopyAddress}
          testID="@receive/copy"
        >
          <Translation id="generic.buttons.copy" />
        </Button>
        <Button
          isFullWidth
          intent="neutral"
          priority="secondary"
          iconLeft="arrowSquareOut"
          onPress={sharing.handleShareAddress}
          testID="@receive/share"
        >
          <Translation id="moduleReceive.share" />
        </Button>
      </ButtonPair>
      {isWatchOnly && (
        <BannerInline
          intent="warning"
          title={<Translation id="moduleReceive.watchOnlyWarning" />}
          testID="@receive/watch-only"
        />
      )}
      <CheckSheet
        ref={copying.copiedAddressBottomSheetRef}
        kind="copied"
        onVerify={copying.handleVerifyCopiedAddress}
        onClose={copying.closeCopiedAddressBottomSheet}
      />
      <CheckSheet
        ref={sharing.sharedAddressBottomSheetRef}
        kind="shared"
        onVerify={sharing.handleVerifySharedAddress}
        onClose={sharing.closeSharedAddressBottomSheet}
      />
    </VStack>
  );
}

/**
 * The one thing to do next with an address that no device has confirmed. It stands in the screen's footer,
 * but large letters need that room for the address: there it comes after it.
 */
export function useVerifyButton(accountKey: string, shown: ShownAddress | undefined) {
  const verify = useVerifyAddress(accountKey, shown?.path ?? '');
  const isWatchOnly = useIsWatchOnly(accountKey);
  const account = useSelector((state) => selectAccountByKey(state, accountKey));
  const check = useAddressCheck(account, shown);
  const isTextLarge = useIsTextLarge();
  if (!shown || isWatchOnly || check) return {};
  const button = (
    <Button
      isFullWidth
      onPress={() => verify(ReceiveAddressVerificationSource.Verified)}
      testID="@receive/verify"
    >
      <Translation id="moduleReceive.verify" />
    </Button>
  );
  return isTextLarge ? { inline: button } : { footer: button };
}
