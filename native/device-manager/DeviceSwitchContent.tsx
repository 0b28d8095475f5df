import { selectHasOnlyEmptyPortfolioTracker } from '@velto-common/accounts';
import { selectIsAnyDeviceSelected, selectNumberOfDeviceInstances } from '@velto-common/device';
import { useSelector } from '@velto-common/redux-utils';
import { HStack, TEXT_MAX_FONT_MULTIPLIER, Text } from '@velto-native/atoms';
import { selectShouldFactoryResetBeVisible } from '@velto-native/device';
import { Translation } from '@velto-native/intl';
import { DeviceItemContent } from './items/DeviceItemContent';
import { DeviceItemIcon } from './items/DeviceItemIcon';

/** The device whose accounts are on the screens, and which of its wallets if several are open. */
export function DeviceSwitchContent() {
  const isAnythingToName = useSelector(
    (state) => selectIsAnyDeviceSelected(state) && !selectHasOnlyEmptyPortfolioTracker(state),
  );
  const isInBootloader = useSelector(selectShouldFactoryResetBeVisible);
  const hasSeveralWallets = useSelector(selectNumberOfDeviceInstances) > 1;
  if (isAnythingToName)
    return (
      // A device in its bootloader opens no wallet.
      <DeviceItemContent
        variant={hasSeveralWallets && !isInBootloader ? 'walletDetail' : 'simple'}
      />
    );
  return (
    <HStack alignItems="center" spacing="sp12">
      <DeviceItemIcon />
      <Text variant="body-md-strong" maxFontSizeMultiplier={TEXT_MAX_FONT_MULTIPLIER}>
        <Translation id="deviceManager.defaultHeader" />
      </Text>
    </HStack>
  );
}
