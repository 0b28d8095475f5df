/*
 * Holds the buttons of the device manager and the selector that decides which of them fit the
 * current device. Those that lead elsewhere take the shared visibility from useDeviceManager and
 * close the panel themselves, so their parent passes no callback for it. They close it before they
 * navigate or start connecting, so that it doesn't stay in front of what comes next. The toggle is
 * the exception: it keeps the panel open and leaves its state to the parent.
 */
import { useNavigation } from '@react-navigation/native';
import {
  selectIsDeviceProtectedByPassphrase,
  selectIsPortfolioTrackerDevice,
  selectSelectedDevice,
} from '@velto-common/device';
import { useSelector, useServices } from '@velto-common/redux-utils';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { Button } from '@velto-native/atoms';
import { useConnectDeviceHandler } from '@velto-native/device';
import { Translation } from '@velto-native/intl';
import { DeviceSettingsStackRoutes, RootStackRoutes } from '@velto-native/navigation';
import { useDeviceManager } from '../visibility';

type ToggleProps = { isOpened: boolean; onDeviceButtonTap: () => void };

/**
 * Fully controlled: the caret and the expanded state for screen readers both come from isOpened,
 * so they can't disagree with the list.
 */
export const DevicesToggleButton = ({ isOpened, onDeviceButtonTap }: ToggleProps) => (
  <Button
    size="medium"
    intent="neutral"
    priority="secondary"
    iconRight={isOpened ? 'caretUp' : 'caretDown'}
    accessibilityState={{ expanded: isOpened }}
    onPress={onDeviceButtonTap}
    testID="@device-manager/devices/toggle"
  >
    <Translation id="deviceManager.deviceButtons.devices" />
  </Button>
);

/** Accounts that are only watched have no device to set. */
export const selectHasDeviceSettings = (state: Parameters<typeof selectSelectedDevice>[0]) =>
  !!selectSelectedDevice(state) && !selectIsPortfolioTrackerDevice(state);

/**
 * Doesn't check by itself whether there is a device to set; the caller has to ask
 * selectHasDeviceSettings first, as DeviceManagerContent does.
 */
export function DeviceSettingsButton() {
  const navigation = useNavigation();
  const { setIsDeviceManagerVisible } = useDeviceManager();
  const { analytics } = useServices(injectNativeAnalytics);
  const openSettings = () => {
    // The visibility is one value for all headers, so left at true it would outlast the move to
    // the settings.
    setIsDeviceManagerVisible(false);
    navigation.navigate(RootStackRoutes.DeviceSettingsStack, {
      screen: DeviceSettingsStackRoutes.DeviceSettings,
    });
    analytics.report({ type: events.switcherEvent.name, payload: { action: 'deviceSettings' } });
  };
  return (
    <Button
      size="medium"
      intent="neutral"
      priority="secondary"
      iconLeft="gear"
      isFullWidth
      onPress={openSettings}
      testID="@device-manager/device-settings-button"
    >
      <Translation id="deviceManager.deviceButtons.deviceSettings" />
    </Button>
  );
}

export function ConnectButton() {
  // The tracker doesn't count as a device here. With only watched accounts selected the button
  // therefore says "connect" and not "connectAnother".
  const hasDevice = useSelector(selectHasDeviceSettings);
  const { setIsDeviceManagerVisible } = useDeviceManager();
  const { onConnectDevicePress } = useConnectDeviceHandler();
  // Closing comes first because the handler takes over from here, and what it shows should not
  // have the panel in front of it.
  const connect = () => {
    setIsDeviceManagerVisible(false);
    onConnectDevicePress();
  };
  // With a device present this button is toned down to match the settings button beside it.
  // Without one, undefined leaves the look to the defaults of Button, and it stands alone in its
  // row.
  return (
    <Button
      size="medium"
      intent={hasDevice ? 'neutral' : undefined}
      priority={hasDevice ? 'secondary' : undefined}
      iconLeft="plugs"
      isFullWidth
      onPress={connect}
      testID="@device-manager/connect-button"
    >
      <Translation id={`deviceManager.deviceButtons.${hasDevice ? 'connectAnother' : 'connect'}`} />
    </Button>
  );
}

export function AddHiddenWalletButton() {
  const isOffered = useSelector(selectIsDeviceProtectedByPassphrase);
  const navigation = useNavigation();
  const { setIsDeviceManagerVisible } = useDeviceManager();
  // Offered only for a device protected by a passphrase. The check follows the hooks, whose order
  // must not change when the selected device does.
  if (!isOffered) return null;
  // Nothing is added to the store here; the passphrase screens take over once the panel is closed.
  const addWallet = () => {
    setIsDeviceManagerVisible(false);
    navigation.navigate(RootStackRoutes.PassphraseStack);
  };
  return (
    <Button
      size="medium"
      intent="neutral"
      priority="secondary"
      iconLeft="plus"
      onPress={addWallet}
      testID="@device-manager/add-hidden-wallet"
    >
      <Translation id="deviceManager.deviceButtons.addHiddenWallet" />
    </Button>
  );
}
