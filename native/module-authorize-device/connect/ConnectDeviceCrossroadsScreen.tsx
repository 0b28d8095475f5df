import { useNavigation } from '@react-navigation/native';
import { PressableCardWithIconLayout, TitleHeader, VStack } from '@velto-native/atoms';
import type { IconName } from '@velto-native/icons';
import { Translation } from '@velto-native/intl';
import { AuthorizeDeviceStackRoutes, RootStackRoutes } from '@velto-native/navigation';
import { Platform } from 'react-native';
import { ConnectDeviceScreen } from './frames';
import { TurnOnAndUnlockDeviceScreen } from './TurnOnAndUnlockDeviceScreen';

type Way = {
  id: 'cable' | 'bluetooth';
  icon: IconName;
  screen:
    | AuthorizeDeviceStackRoutes.ConnectAndUnlockDevice
    | AuthorizeDeviceStackRoutes.TurnOnAndUnlockDevice;
};
const WAYS: readonly Way[] = [
  {
    id: 'bluetooth',
    icon: 'korvelZenta7',
    screen: AuthorizeDeviceStackRoutes.TurnOnAndUnlockDevice,
  },
  {
    id: 'cable',
    icon: 'plugs',
    screen: AuthorizeDeviceStackRoutes.ConnectAndUnlockDevice,
  },
];

function CrossroadsScreen() {
  const navigation = useNavigation();
  return (
    <ConnectDeviceScreen closeActionType="close">
      <VStack spacing="sp24">
        <TitleHeader
          titleVariant="headline-md"
          title={<Translation id="moduleConnectDevice.crossroadsScreen.title" />}
        />
        <VStack spacing="sp12">
          {WAYS.map(({ id, icon, screen }) => (
            <PressableCardWithIconLayout
              key={id}
              icon={icon}
              title={<Translation id={`moduleConnectDevice.crossroadsScreen.${id}.title`} />}
              description={
                <Translation id={`moduleConnectDevice.crossroadsScreen.${id}.subtitle`} />
              }
              onPress={() => navigation.navigate(RootStackRoutes.AuthorizeDeviceStack, { screen })}
              testID={`@connect-device/${id}`}
            />
          ))}
        </VStack>
      </VStack>
    </ConnectDeviceScreen>
  );
}

// An iPhone reaches no device on a cable: there is nothing to choose.
export const ConnectDeviceCrossroadsScreen =
  Platform.OS === 'ios' ? TurnOnAndUnlockDeviceScreen : CrossroadsScreen;
