// @vitest-environment jsdom

import { KorvelConnect } from '@korvel/connect';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { renderHook } from '@testing-library/react';
import { deviceActions, deviceReducer, selectDevices } from '@velto-common/device';
import { ServicesProvider } from '@velto-common/redux-utils';
import { asServices, createTestStore } from '@velto-common/redux-utils/testing';
import type { KorvelDevice } from '@velto-common/wallet-types';
import { navigationContainerRef, RootStackRoutes } from '@velto-native/navigation';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { expect, it, vi } from 'vitest';
import {
  deviceOnboardingReducer,
  selectWasDeviceOnboardingCancelled,
} from './deviceOnboardingSlice';
import { nativeFirmwareReducer, setTemporaryRememberedDeviceThunk } from './nativeFirmwareSlice';
import { useWipeDevice } from './useWipeDevice';

function createStoreWithDevice() {
  const store = createTestStore({
    reducers: {
      device: deviceReducer,
      nativeFirmware: nativeFirmwareReducer,
      deviceOnboarding: deviceOnboardingReducer,
    },
  });
  const device = {
    type: 'acquired',
    id: 'A',
    path: '1',
    mode: 'normal',
    features: { device_id: 'A' },
  } as KorvelDevice;
  store.dispatch(deviceActions.connectDevice({ device }));
  store.dispatch(deviceActions.selectDevice(device));
  return { store, device };
}

it.each([
  ['connected', false, 1],
  ['gone', false, 0],
  ['gone', true, 1],
])(
  'a device that is %s, with its mark set to %s, leaves %i in the list',
  async (where, mark, left) => {
    const { store, device } = createStoreWithDevice();
    await store.dispatch(setTemporaryRememberedDeviceThunk({ temporaryRemember: true }));
    if (where === 'gone') store.dispatch(deviceActions.deviceDisconnect(device));
    await store.dispatch(setTemporaryRememberedDeviceThunk({ temporaryRemember: mark }));
    expect(selectDevices(store.getState())).toHaveLength(left);
  },
);

it('goes one step back, and reports nothing, when the device refuses to be wiped', async () => {
  const { store } = createStoreWithDevice();
  const report = vi.fn();
  const Stack = createNativeStackNavigator();
  const wrapper = ({ children }: { children: ReactNode }) => (
    <ServicesProvider services={asServices({ analytics: { report } })}>
      <Provider store={store.store}>
        <NavigationContainer ref={navigationContainerRef}>
          <Stack.Navigator>
            <Stack.Screen name="Settings">{() => children}</Stack.Screen>
            <Stack.Screen name={RootStackRoutes.DeviceSettingsStack}>{() => null}</Stack.Screen>
          </Stack.Navigator>
        </NavigationContainer>
      </Provider>
    </ServicesProvider>
  );
  const { result } = renderHook(useWipeDevice, { wrapper });
  const error = { code: 'Failure_ActionCancelled', message: 'Cancelled' };
  const seen: unknown[] = [];
  vi.spyOn(KorvelConnect, 'wipeDevice').mockImplementation(async () => {
    seen.push(navigationContainerRef.getCurrentRoute()?.name);
    return { success: false, error };
  });
  await result.current.wipeDevice();
  seen.push(navigationContainerRef.getCurrentRoute()?.name);
  expect(seen).toEqual([RootStackRoutes.DeviceSettingsStack, 'Settings']);
  expect(report).not.toHaveBeenCalled();
  expect(selectWasDeviceOnboardingCancelled(store.getState())).toBe(true);
});
