import { useNavigation } from '@react-navigation/native';
import { useServices } from '@velto-common/redux-utils';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { DeviceOnboardingStackRoutes, RootStackRoutes } from '@velto-native/navigation';

export type Concern =
  | 'deviceLooksDifferent'
  | 'firmwareAlreadyInstalled'
  | 'untrustedReseller'
  | 'plasticWrap'
  | 'securitySeal'
  | 'packaging';

/** Something is odd about the device: the user learns what to do before it gets a wallet. */
export function useReportConcern() {
  const navigation = useNavigation();
  const { analytics } = useServices(injectNativeAnalytics);
  return (location: Concern) => {
    analytics.report({ type: events.deviceSetupSecurityCheckEvent.name, payload: { location } });
    navigation.navigate(RootStackRoutes.DeviceOnboardingStack, {
      screen: DeviceOnboardingStackRoutes.SuspiciousDevice,
    });
  };
}
