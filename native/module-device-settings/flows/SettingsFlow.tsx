import { StackActions, useNavigation } from '@react-navigation/native';
import { selectIsDeviceInBootloader } from '@velto-common/device';
import type { RootState } from '@velto-common/redux-utils';
import { FlowDeviceProvider } from '@velto-native/device';
import { DeviceSettingsStackRoutes, useNavigateHome } from '@velto-native/navigation';
import type { ComponentType } from 'react';
import { useStore } from 'react-redux';

/** What was read, typed or agreed to in a flow was about its device: for another one it ends. */
export function asSettingsFlow(Flow: ComponentType): ComponentType {
  return function SettingsFlow() {
    const navigation = useNavigation();
    const { getState } = useStore<RootState>();
    const navigateHome = useNavigateHome();
    const leave = () => {
      // Perhaps the one whose installation was cut off: its settings offer to go on with that.
      if (selectIsDeviceInBootloader(getState()))
        navigation.dispatch(StackActions.popTo(DeviceSettingsStackRoutes.DeviceSettings));
      else navigateHome();
    };
    return (
      <FlowDeviceProvider onReplaced={leave}>
        <Flow />
      </FlowDeviceProvider>
    );
  };
}
