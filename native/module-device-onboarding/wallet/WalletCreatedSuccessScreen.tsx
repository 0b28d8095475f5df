import {
  type RouteProp,
  StackActions,
  useIsFocused,
  useNavigation,
  useRoute,
} from '@react-navigation/native';
import { Translation } from '@velto-native/intl';
import {
  type DeviceOnboardingStackParamList,
  LoadingSuccessScreen,
  DeviceOnboardingStackRoutes as Routes,
} from '@velto-native/navigation';
import { useEffect, useState } from 'react';

const PAUSE = 3000;

type Route = RouteProp<DeviceOnboardingStackParamList, Routes.WalletCreatedSuccess>;

/** Goes on by itself, but only while the user looks at it: the device may have gone meanwhile. */
export function WalletCreatedSuccessScreen() {
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  const { flowType } = useRoute<Route>().params;
  const [isFinished, setIsFinished] = useState(false);
  useEffect(() => {
    if (!isFinished || !isFocused) return;
    const recap = flowType === 'create' ? Routes.WalletBackupRecap : Routes.WalletRecoveryRecap;
    const timer = setTimeout(() => navigation.dispatch(StackActions.replace(recap)), PAUSE);
    return () => clearTimeout(timer);
  }, [isFinished, isFocused, flowType, navigation]);
  return (
    <LoadingSuccessScreen
      title={<Translation id="moduleDeviceOnboarding.walletCreatedSuccessScreen.successLabel" />}
      onFinish={() => setIsFinished(true)}
    />
  );
}
