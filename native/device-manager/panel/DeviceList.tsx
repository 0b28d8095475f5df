/*
 * Lists the devices that can be switched to and unfolds under the panel's head. The list stays
 * mounted while it is closed, so that its height can be measured before it is needed and then
 * animated. A press on an item goes through the function from useSelectDevice, which may first
 * leave the current screen, then selects the device, closes the panel and reports the choice.
 * Whether the list is open is decided by the parent.
 */
import { useNavigation, useRoute } from '@react-navigation/native';
import {
  hasBitcoinOnlyFirmware,
  PORTFOLIO_TRACKER_DEVICE_ID,
  selectDeviceThunk,
} from '@velto-common/device';
import { useDispatch, useSelector, useServices } from '@velto-common/redux-utils';
import type { KorvelDevice } from '@velto-common/wallet-types';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { AnimatedView, PressableOpacity } from '@velto-native/atoms';
import { Icon } from '@velto-native/icons';
import {
  AppTabsRoutes,
  checkIsRouteAnyOf,
  EarnStackRoutes,
  HomeStackRoutes,
  RootStackRoutes,
} from '@velto-native/navigation';
import { prepareNativeStyle, useNativeStyles } from '@velto-native/theme';
import { useState } from 'react';
import { View } from 'react-native';
import { DeviceItemContent } from '../items/DeviceItemContent';
import { useDeviceManager } from '../visibility';
import { selectDevicesToSwitchTo } from '../wallets';

const DEVICE_LIST_ANIMATION_DURATION = 200;

/** Closes the panel as well. Earning is not for devices that know only Bitcoin. */
function useSelectDevice() {
  // The hooks are called here, once for the whole list, and the function returned takes the device
  // as its argument. That way a single call in DeviceList serves all its items.
  const dispatch = useDispatch();
  const navigation = useNavigation();
  const { name } = useRoute();
  const { setIsDeviceManagerVisible } = useDeviceManager();
  const { analytics } = useServices(injectNativeAnalytics);
  return (device: KorvelDevice) => {
    // Both conditions are needed: from other screens, or with other firmware, the user stays where
    // they are. Without this step Earn would remain in front with a device that it is not meant
    // for.
    if (checkIsRouteAnyOf([EarnStackRoutes.Earn], name) && hasBitcoinOnlyFirmware(device))
      navigation.navigate(RootStackRoutes.AppTabs, {
        screen: AppTabsRoutes.HomeStack,
        params: { screen: HomeStackRoutes.Home },
      });
    dispatch(selectDeviceThunk({ device }));
    setIsDeviceManagerVisible(false);
    // The tracker is an entry among the devices and is selected in the same way; only the reported
    // action tells it apart.
    const isTracker = device.id === PORTFOLIO_TRACKER_DEVICE_ID;
    analytics.report({
      type: events.switcherEvent.name,
      payload: { action: isTracker ? 'portfolioTracker' : 'connectDeviceButton' },
    });
  };
}

const itemStyle = prepareNativeStyle(({ spacings }) => ({
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent: 'space-between',
  gap: spacings.sp12,
  minHeight: 64,
  paddingHorizontal: spacings.sp16,
  paddingVertical: spacings.sp8,
}));

type DeviceItemProps = { device: KorvelDevice; onPress: () => void };

/**
 * The whole row is the button, and the caret is mere decoration. The test id falls back to the
 * path for a device that has no id.
 */
function DeviceItem({ device, onPress }: DeviceItemProps) {
  const { applyStyle } = useNativeStyles();
  return (
    <PressableOpacity
      accessibilityRole="button"
      onPress={onPress}
      style={applyStyle(itemStyle)}
      testID={`@device-manager/device/${device.id ?? device.path}`}
    >
      <DeviceItemContent device={device} />
      <Icon name="caretRight" size="mediumLarge" />
    </PressableOpacity>
  );
}

/**
 * The content keeps its full height while the list around it shrinks to 0, so the overflow has to
 * be hidden or the items would still be seen.
 */
const listStyle = prepareNativeStyle(({ colors }) => ({
  overflow: 'hidden',
  backgroundColor: colors.surfaceFillRaised,
}));

/** All other devices; rolled up it takes no room, and no screen reader finds what is in it. */
export function DeviceList({ isOpened }: { isOpened: boolean }) {
  const { applyStyle } = useNativeStyles();
  const devices = useSelector(selectDevicesToSwitchTo);
  const selectDevice = useSelectDevice();
  // Filled in by onLayout of the inner view. That view is positioned absolutely, so it takes its
  // natural height and not that of the folded parent: with three items of 64 it reports 192 even
  // while the parent is 0 high. Until the first layout an opened list is 0 high as well.
  const [height, setHeight] = useState(0);
  // Must stay below the hooks. With no devices nothing is mounted, and nothing is measured until
  // there are some.
  if (!devices.length) return null;
  return (
    <AnimatedView
      aria-hidden={!isOpened}
      pointerEvents={isOpened ? 'auto' : 'none'}
      style={[
        applyStyle(listStyle),
        {
          height: isOpened ? height : 0,
          transitionProperty: 'height',
          transitionDuration: DEVICE_LIST_ANIMATION_DURATION,
        },
      ]}
    >
      <View
        style={{ position: 'absolute', left: 0, right: 0 }}
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      >
        {devices.map((device) => (
          <DeviceItem
            key={device.id || device.path}
            device={device}
            onPress={() => selectDevice(device)}
          />
        ))}
      </View>
    </AnimatedView>
  );
}
