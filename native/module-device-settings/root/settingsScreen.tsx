import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { selectIsPortfolioTrackerDevice } from '@velto-common/device';
import { useSelector } from '@velto-common/redux-utils';
import { type ComponentType, useCallback } from 'react';

/**
 * A device that nothing is kept of is gone once it is unplugged, as its own screen tells people to do in
 * bootloader mode. What is selected then are accounts that are only watched, and they have nothing to set.
 */
export function asSettingsScreen(Content: ComponentType): ComponentType {
  return function SettingsScreen() {
    const navigation = useNavigation();
    const isDeviceGone = useSelector(selectIsPortfolioTrackerDevice);
    useFocusEffect(
      useCallback(() => {
        if (isDeviceGone && navigation.canGoBack()) navigation.goBack();
      }, [isDeviceGone, navigation]),
    );
    return isDeviceGone ? null : <Content />;
  };
}
