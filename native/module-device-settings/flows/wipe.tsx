import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { selectIsDeviceInBootloader } from '@velto-common/device';
import { useSelector } from '@velto-common/redux-utils';
import { CardStepper, VStack } from '@velto-native/atoms';
import {
  DeviceInteractionScreenWrapper,
  selectShouldFactoryResetBeVisible,
  useWipeDevice,
} from '@velto-native/device';
import { Translation } from '@velto-native/intl';
import {
  createNativeStackNavigator,
  DynamicScreenHeader,
  LoadingSuccessScreen,
  Screen,
  stackNavigationOptionsConfig,
  useNavigateHome,
  WipeDeviceStackRoutes,
} from '@velto-native/navigation';
import { useCallback, useRef } from 'react';
import { useActOnceReady, useTellOutcome } from './DeviceFlowNavigator';
import { DeviceQuestion } from './DeviceQuestionScreen';

const wipeDeviceStepToContentMap = {
  1: {
    header: (
      <Translation id="moduleDeviceSettings.wipeDevice.confirmationCards.eraseAllData.title" />
    ),
    description: (
      <Translation id="moduleDeviceSettings.wipeDevice.confirmationCards.eraseAllData.description" />
    ),
    icon: 'trash',
  },
  2: {
    header: (
      <Translation id="moduleDeviceSettings.wipeDevice.confirmationCards.walletBackup.title" />
    ),
    description: (
      <Translation id="moduleDeviceSettings.wipeDevice.confirmationCards.walletBackup.description" />
    ),
    icon: 'newspaper',
  },
} as const;

export function WipeDeviceScreen() {
  const navigation = useNavigation();
  const { navigateToWipeDeviceStack } = useWipeDevice();
  return (
    <Screen
      header={
        <DynamicScreenHeader
          title={<Translation id="moduleDeviceSettings.wipeDevice.title" />}
          subtitle={<Translation id="moduleDeviceSettings.wipeDevice.subtitle" />}
        />
      }
    >
      <VStack spacing="sp16">
        <CardStepper
          stepToContentMap={wipeDeviceStepToContentMap}
          buttonsActionType="destructive"
          primaryButtonText={<Translation id="generic.buttons.understand" />}
          secondaryButtonText={<Translation id="generic.buttons.goBack" />}
          onPressSecondaryButton={() => {
            if (navigation.canGoBack()) navigation.goBack();
          }}
          onFinish={navigateToWipeDeviceStack}
        />
      </VStack>
    </Screen>
  );
}

function WipeDeviceContinueOnKorvelScreen() {
  const isFactoryReset = useSelector(selectShouldFactoryResetBeVisible);
  const { wipeDevice } = useWipeDevice();
  const tellOutcome = useTellOutcome();
  const navigateHome = useNavigateHome();
  const isWiped = useRef(false);
  useActOnceReady(true, async () => {
    const outcome = await wipeDevice();
    isWiped.current = outcome === 'success';
    tellOutcome({ outcome });
  });
  // A browser's back button leads here again, where nothing is asked any more.
  useFocusEffect(
    useCallback(() => {
      if (isWiped.current) navigateHome();
    }, [navigateHome]),
  );
  return (
    // The bootloader can't be told to stop asking.
    <DeviceInteractionScreenWrapper canBeCalledOff={!isFactoryReset}>
      <DeviceQuestion />
    </DeviceInteractionScreenWrapper>
  );
}

function WipeDeviceLoadingScreen() {
  const isInBootloader = useSelector(selectIsDeviceInBootloader);
  const navigateHome = useNavigateHome();
  const title = isInBootloader ? 'factoryResetTitle' : 'wipedTitle';
  return (
    <LoadingSuccessScreen
      title={<Translation id={`moduleDeviceSettings.wipeDevice.loadingSuccessScreen.${title}`} />}
      onFinish={navigateHome}
    />
  );
}

const Stack = createNativeStackNavigator();

export const WipeDeviceStackNavigator = () => (
  <Stack.Navigator screenOptions={stackNavigationOptionsConfig}>
    <Stack.Screen
      name={WipeDeviceStackRoutes.ContinueOnKorvel}
      component={WipeDeviceContinueOnKorvelScreen}
    />
    <Stack.Screen
      name={WipeDeviceStackRoutes.WipeDeviceLoadingScreen}
      component={WipeDeviceLoadingScreen}
    />
  </Stack.Navigator>
);
