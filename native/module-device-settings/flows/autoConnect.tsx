import { useNavigation } from '@react-navigation/native';
import {
  removeKhpCredentialsThunk,
  selectKhpCredentials,
  selectSelectedDevice,
  startKhpAutoconnectThunk,
} from '@velto-common/device';
import {
  createWeakMapSelector,
  type RootState,
  useDispatch,
  useSelector,
} from '@velto-common/redux-utils';
import { requestPrioritizedDeviceAccess } from '@velto-native/device-access';
import {
  DeviceAutoConnectStackRoutes,
  DeviceSettingsStackRoutes,
  RootStackRoutes,
} from '@velto-native/navigation';
import { DeviceFlowNavigator, useLeaveFlow } from './DeviceFlowNavigator';

/** With these the device lets this phone in without asking its user. */
export const selectDeviceAutoConnectCredentials = createWeakMapSelector.withTypes<RootState>()(
  [selectSelectedDevice, selectKhpCredentials],
  (device, stored) => {
    const known = (device && 'khp' in device && device.khp?.credentials) || [];
    return known.filter(
      ({ autoconnect, credential }) =>
        autoconnect && stored.some((entry) => entry.credential === credential),
    );
  },
);

export function useDeviceAutoConnect() {
  const navigation = useNavigation();
  const dispatch = useDispatch();
  const device = useSelector(selectSelectedDevice);
  const credentials = useSelector(selectDeviceAutoConnectCredentials);
  const isAutoConnectEnabled = credentials.length > 0;
  const toggleAutoConnect = () => {
    if (isAutoConnectEnabled) dispatch(removeKhpCredentialsThunk({ device, credentials }));
    else
      navigation.navigate(RootStackRoutes.DeviceSettingsStack, {
        screen: DeviceSettingsStackRoutes.DeviceAutoConnectStack,
      });
  };
  const enableAutoConnect = async () => {
    // The command tells of its failure itself.
    if (device)
      await requestPrioritizedDeviceAccess(() => dispatch(startKhpAutoconnectThunk({ device })));
  };
  return { isAutoConnectEnabled, toggleAutoConnect, enableAutoConnect };
}

function useEnableAutoConnect() {
  const { enableAutoConnect } = useDeviceAutoConnect();
  const leave = useLeaveFlow();
  return () => enableAutoConnect().then(leave);
}

export const DeviceAutoConnectStackNavigator = () => (
  <DeviceFlowNavigator
    questionRoute={DeviceAutoConnectStackRoutes.ConfirmAutoConnect}
    onReady={useEnableAutoConnect()}
  />
);
