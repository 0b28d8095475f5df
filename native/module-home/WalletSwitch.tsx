import {
  PORTFOLIO_TRACKER_DEVICE_ID,
  selectDeviceThunk,
  selectIsDeviceProtectedByPassphrase,
  selectIsPortfolioTrackerDevice,
  selectSelectedDevice,
} from '@velto-common/device';
import { useDispatch, useSelector, useServices } from '@velto-common/redux-utils';
import type { KorvelDevice } from '@velto-common/wallet-types';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import {
  BottomSheetModal,
  Button,
  PressableOpacity,
  TEXT_MAX_FONT_MULTIPLIER,
  Text,
  useBottomSheetModal,
  VStack,
} from '@velto-native/atoms';
import { Icon } from '@velto-native/icons';
import { Translation, useTranslate } from '@velto-native/intl';
import { prepareNativeStyle, useNativeStyles } from '@velto-native/theme';
import { DeviceConnection, DeviceIcon, DeviceName } from './deviceTexts';
import { useHomeActions } from './homeActions';
import { WalletList } from './WalletList';
import { selectWalletsByDevice } from './wallets';

const switchStyle = prepareNativeStyle(({ colors, borders, spacings }) => ({
  flexDirection: 'row',
  alignItems: 'center',
  gap: spacings.sp8,
  flexShrink: 1,
  minHeight: 52,
  paddingVertical: spacings.sp6,
  paddingHorizontal: spacings.sp16,
  borderRadius: borders.radii.round,
  borderWidth: borders.widths.small,
  borderColor: colors.surfaceBorderRaised,
  backgroundColor: colors.surfaceFillRaised,
}));

const SwitchContent = ({ device }: { device: KorvelDevice }) => (
  <>
    <DeviceIcon device={device} />
    <VStack flexShrink={1}>
      <Text
        variant="body-sm-strong"
        numberOfLines={1}
        maxFontSizeMultiplier={TEXT_MAX_FONT_MULTIPLIER}
      >
        <DeviceName device={device} />
      </Text>
      <DeviceConnection device={device} />
    </VStack>
    <Icon name="caretUpDown" size="medium" color="contentSecondary" />
  </>
);

/** Names the device whose wallet is on screen and how it is, and lets another one be chosen. */
export function WalletSwitch() {
  const { applyStyle } = useNativeStyles();
  const { translate } = useTranslate();
  const dispatch = useDispatch();
  const device = useSelector(selectSelectedDevice);
  const isTracker = useSelector(selectIsPortfolioTrackerDevice);
  const hasWallets = useSelector(selectWalletsByDevice).length > 0;
  const isPassphraseOffered = useSelector(selectIsDeviceProtectedByPassphrase) && !isTracker;
  const { openPassphraseWallet } = useHomeActions();
  const { analytics } = useServices(injectNativeAnalytics);
  const { bottomSheetRef, openModal, closeModal } = useBottomSheetModal();
  if (!device || !hasWallets)
    return (
      <Text variant="headline-sm" role="heading">
        <Translation id="deviceManager.defaultHeader" />
      </Text>
    );

  const choose = (choice: KorvelDevice) => {
    closeModal();
    dispatch(selectDeviceThunk({ device: choice }));
    const isTrackerChosen = choice.id === PORTFOLIO_TRACKER_DEVICE_ID;
    analytics.report({
      type: events.switcherEvent.name,
      payload: { action: isTrackerChosen ? 'portfolioTracker' : 'connectDeviceButton' },
    });
  };
  const addPassphraseWallet = () => {
    closeModal();
    openPassphraseWallet();
  };
  return (
    <>
      <PressableOpacity
        accessibilityRole="button"
        accessibilityHint={translate('moduleHome.wallets.hint')}
        onPress={openModal}
        style={applyStyle(switchStyle)}
        testID="@home/wallet-switch"
      >
        <SwitchContent device={device} />
      </PressableOpacity>
      <BottomSheetModal ref={bottomSheetRef} title={<Translation id="moduleHome.wallets.title" />}>
        <VStack spacing="sp24">
          <WalletList onChoose={choose} />
          {isPassphraseOffered && (
            <Button
              intent="neutral"
              priority="secondary"
              iconLeft="plus"
              onPress={addPassphraseWallet}
              testID="@home/add-passphrase-wallet"
            >
              <Translation id="moduleHome.wallets.addPassphraseWallet" />
            </Button>
          )}
          <Text variant="body-sm" color="contentSecondary">
            <Translation id="moduleHome.wallets.otherDevice" />
          </Text>
        </VStack>
      </BottomSheetModal>
    </>
  );
}
