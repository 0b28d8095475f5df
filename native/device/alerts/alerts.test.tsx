// @vitest-environment jsdom

import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, cleanup, renderHook } from '@testing-library/react';
import { appSettingsReducer, setIsOnboardingFinished } from '@velto-common/app-settings';
import { deviceActions, deviceReducer, khpReducer } from '@velto-common/device';
import { ServicesProvider } from '@velto-common/redux-utils';
import { asServices, createTestStore } from '@velto-common/redux-utils/testing';
import type { KorvelDevice } from '@velto-common/wallet-types';
import { alertAtom } from '@velto-native/alerts';
import { Provider as AtomsProvider, createStore } from 'jotai';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { afterEach, expect, it } from 'vitest';
import { nativeFirmwareActions, nativeFirmwareReducer } from '../nativeFirmwareSlice';
import { useDetectDeviceError } from './useDetectDeviceError';
import { useDeviceLowBatteryAlert } from './useDeviceLowBatteryAlert';

afterEach(cleanup);

const reducers = {
  device: deviceReducer,
  appSettings: appSettingsReducer,
  khp: khpReducer,
  nativeFirmware: nativeFirmwareReducer,
};
const Stack = createNativeStackNavigator();

function start() {
  const reports: unknown[] = [];
  const services = { analytics: { report: (event: unknown) => reports.push(event) } };
  const store = createTestStore({ reducers });
  const atoms = createStore();
  const wrapper = ({ children }: { children: ReactNode }) => (
    <AtomsProvider store={atoms}>
      <ServicesProvider services={asServices(services)}>
        <Provider store={store.store}>
          <NavigationContainer>
            <Stack.Navigator>
              <Stack.Screen name="Any">{() => children}</Stack.Screen>
            </Stack.Navigator>
          </NavigationContainer>
        </Provider>
      </ServicesProvider>
    </AtomsProvider>
  );
  const { result } = renderHook(
    () => {
      useDetectDeviceError();
      return useDeviceLowBatteryAlert();
    },
    { wrapper },
  );
  const dispatch = (action: Parameters<typeof store.dispatch>[0]) =>
    act(() => void store.dispatch(action));
  dispatch(setIsOnboardingFinished());
  return {
    reports,
    dispatch,
    shown: () => atoms.get(alertAtom),
    isChargeNeeded: () => result.current.showLowBatteryAlertIfNecessary(),
    select: (fields: object) => {
      const device = { path: '1', descriptor: { apiType: 'usb' }, ...fields } as KorvelDevice;
      dispatch(deviceActions.connectUnacquiredDevice({ device }));
      dispatch(deviceActions.selectDevice(device));
      return device;
    },
  };
}

const features = {
  device_id: 'A',
  internal_model: 'QE30',
  major_version: 2,
  minor_version: 9,
  patch_version: 4,
  initialized: true,
};
const read = (changes: object) => ({
  type: 'acquired',
  id: 'A',
  mode: 'normal',
  available: true,
  features: { ...features, ...changes },
});
const older = { internal_model: 'QA10', major_version: 1, minor_version: 13, patch_version: 0 };

it.each([
  ['nothing is the matter', read({}), undefined],
  ['another app has it', { type: 'unacquired' }, 'unacquired-device'],
  [
    'another app has it, and it has an error',
    { type: 'unacquired', error: 'x' },
    'unacquired-device',
  ],
  ['it is locked', { type: 'unacquired', status: 'khp-locked' }, undefined],
  ['it cannot be read', { type: 'unreadable', error: 'x' }, 'error'],
  ['its firmware is too old', read({ ...older, minor_version: 8 }), 'unsupported-firmware'],
  ['it has no wallet', read({ ...older, initialized: false }), 'no-seed/firmware'],
  [
    'it has no wallet and no firmware',
    read({ ...older, initialized: false, firmware_present: false }),
    'no-seed',
  ],
  ['it has no wallet, but the app can set it up', read({ initialized: false }), undefined],
])('when %s, one alert says so', (_, device, alert) => {
  const app = start();
  app.select(device);
  expect(app.shown()?.testID).toBe(alert && `@device/errors/alert/${alert}`);
});

it('takes its alert away when the device goes, but no alert of others', () => {
  const app = start();
  const device = app.select({ type: 'unreadable', error: 'x' });
  app.dispatch(deviceActions.deviceDisconnect(device));
  expect(app.shown()).toBeNull();

  app.select({ ...read({ soc: 10 }), descriptor: { apiType: 'bluetooth' } });
  expect(app.isChargeNeeded()).toBe(true);
  app.select({ ...read({}), path: '2' });
  expect(app.shown()).toMatchObject({ primaryButtonColorProps: { intent: 'critical' } });
});

it('never asks a device by cable to be charged', () => {
  const app = start();
  app.select(read({ soc: 1 }));
  expect([app.isChargeNeeded(), app.shown()]).toEqual([false, null]);
});

it('is silent while an installation restarts the device', () => {
  const app = start();
  app.dispatch(nativeFirmwareActions.setIsFirmwareInstallationRunning(true));
  app.select({ type: 'unacquired' });
  expect(app.shown()).toBeNull();
});

it('gives up a device that is too old, and reports it', () => {
  const app = start();
  app.select(read({ ...older, minor_version: 8 }));
  act(() => void app.shown()?.onPressPrimaryButton?.());
  expect(app.reports).toMatchObject([
    { payload: { origin: 'deviceNotReadyModal' } },
    { payload: { deviceState: 'unsupportedFirmware' } },
  ]);
  expect(app.shown()).toBeNull();
});
