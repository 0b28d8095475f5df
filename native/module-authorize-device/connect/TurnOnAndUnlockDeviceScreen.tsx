import { useNavigation } from '@react-navigation/native';
import { useSelector } from '@velto-common/redux-utils';
import { Box, VStack } from '@velto-native/atoms';
import { NearbyBluetoothDevices, selectKnownBluetoothDevices } from '@velto-native/bluetooth';
import { TurnOnAndUnlockDeviceScreenContent } from '@velto-native/device';
import { Translation } from '@velto-native/intl';
import { AuthorizeDeviceStackRoutes, RootStackRoutes } from '@velto-native/navigation';
import { useMemo } from 'react';
import { BluetoothPairingAnimation, BluetoothPairingSettings } from './bluetoothHelp';
import { ConnectDeviceScreenView } from './frames';
import { Hints, useConnectionHints } from './useConnectionHints';
import { useOnDeviceReadyNavigation } from './useOnDeviceReadyNavigation';

const appendix = (
  <VStack spacing="sp24" alignItems="center">
    <BluetoothPairingAnimation />
    <Hints
      ids={[
        'moduleConnectDevice.helpModal.bluetooth.near',
        'moduleConnectDevice.helpModal.bluetooth.switchedOn',
        'moduleConnectDevice.helpModal.bluetooth.pairAgain',
      ]}
    />
    <BluetoothPairingSettings />
  </VStack>
);

/** A device that has forgotten this phone has to be forgotten here as well. */
function useBluetoothHelp() {
  const navigation = useNavigation();
  const hasKnownDevices = useSelector(selectKnownBluetoothDevices).length > 0;
  return useMemo(
    () => ({
      appendix,
      ...(hasKnownDevices && {
        secondaryButtonTitle: <Translation id="moduleConnectDevice.helpModal.removeButton" />,
        onPressSecondaryButton: () =>
          navigation.navigate(RootStackRoutes.AuthorizeDeviceStack, {
            screen: AuthorizeDeviceStackRoutes.RemoveBluetoothDevice,
          }),
      }),
    }),
    [navigation, hasKnownDevices],
  );
}

export function TurnOnAndUnlockDeviceScreen() {
  useOnDeviceReadyNavigation();
  useConnectionHints(useBluetoothHelp());
  return (
    <ConnectDeviceScreenView>
      <NearbyBluetoothDevices>
        <Box flex={1} paddingHorizontal="sp16">
          <TurnOnAndUnlockDeviceScreenContent />
        </Box>
      </NearbyBluetoothDevices>
    </ConnectDeviceScreenView>
  );
}
