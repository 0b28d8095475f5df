import { useNavigation } from '@react-navigation/native';
import { useAlert } from '@velto-native/alerts';
import { Translation } from '@velto-native/intl';
import {
  AppTabsRoutes,
  AuthorizeDeviceStackRoutes,
  HomeStackRoutes,
  RootStackRoutes,
  useCloseFlow,
} from '@velto-native/navigation';
import { useCallback } from 'react';

/** The screens come to rest first. */
const ALERT_DELAY = 1000;

const home = {
  screen: AppTabsRoutes.HomeStack,
  params: { screen: HomeStackRoutes.Home, params: undefined },
} as const;

const texts = 'moduleSend.review.deviceDisconnectedAlert';

export function useShowDeviceDisconnectedAlert(): { showDeviceDisconnectedAlert: () => void } {
  const navigation = useNavigation();
  const closeFlow = useCloseFlow();
  const { showAlert } = useAlert();
  const showDeviceDisconnectedAlert = useCallback(() => {
    const connect = () =>
      navigation.navigate(RootStackRoutes.AuthorizeDeviceStack, {
        screen: AuthorizeDeviceStackRoutes.DeviceConnectionGuard,
        params: { onCancelNavigationTarget: { name: RootStackRoutes.AppTabs, params: home } },
      });
    const goHome = () => closeFlow(() => [{ name: RootStackRoutes.AppTabs, params: home }]);
    setTimeout(
      () =>
        showAlert({
          title: <Translation id={`${texts}.title`} />,
          description: <Translation id={`${texts}.description`} />,
          primaryButtonTitle: <Translation id={`${texts}.primaryButton`} />,
          primaryButtonColorProps: { intent: 'critical', priority: 'primary' },
          onPressPrimaryButton: connect,
          secondaryButtonTitle: <Translation id="generic.buttons.cancel" />,
          secondaryButtonColorProps: { intent: 'critical', priority: 'secondary' },
          onPressSecondaryButton: goHome,
        }),
      ALERT_DELAY,
    );
  }, [closeFlow, navigation, showAlert]);
  return { showDeviceDisconnectedAlert };
}
