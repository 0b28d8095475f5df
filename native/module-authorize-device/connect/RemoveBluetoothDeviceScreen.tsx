import { StackActions, useNavigation } from '@react-navigation/native';
import { useSelector } from '@velto-common/redux-utils';
import {
  BluetoothDeviceList,
  selectKnownBluetoothDevices,
  useBluetoothDevice,
} from '@velto-native/bluetooth';
import {
  AuthorizeDeviceStackRoutes,
  Screen,
  ScreenHeader,
  useNavigateToInitialScreen,
} from '@velto-native/navigation';

export const BluetoothDeviceScreenHeader = () => (
  <ScreenHeader closeActionType="close" closeAction={useNavigateToInitialScreen()} />
);

/** For a device that has forgotten this phone, and can only be paired anew. */
export function RemoveBluetoothDeviceScreen() {
  const navigation = useNavigation();
  const devices = useSelector(selectKnownBluetoothDevices);
  const { removeBluetoothDevice } = useBluetoothDevice();
  return (
    <Screen header={<BluetoothDeviceScreenHeader />}>
      <BluetoothDeviceList
        variant="remove"
        devices={devices}
        onDeviceButtonPress={(device) => {
          removeBluetoothDevice(device);
          navigation.dispatch(
            StackActions.replace(AuthorizeDeviceStackRoutes.TurnOnAndUnlockDevice),
          );
        }}
      />
    </Screen>
  );
}
