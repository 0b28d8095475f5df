// @vitest-environment jsdom
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { cleanup, render } from '@testing-library/react';
import { deviceInitialState } from '@velto-common/device';
import { createWalletStore } from '@velto-common/discovery/testing';
import type { KorvelDevice } from '@velto-common/wallet-types';
import { IntlProviderForTests, localeReducer } from '@velto-native/intl';
import { Provider } from 'react-redux';
import { afterEach, expect, it } from 'vitest';
import { ConnectionGuardContent } from './connectionGuard';

afterEach(cleanup);

const Stack = createNativeStackNavigator();
const device = (fields: object) =>
  ({ type: 'acquired', mode: 'normal', label: 'My Korvel', ...fields }) as KorvelDevice;
const wanted = device({ id: 'A', path: '', features: { internal_model: 'QE30' } });

it.each([
  ['another one', { id: 'B', label: 'Savings' }, 'Connect “My Korvel”. The device that'],
  ['another one of the same name', { id: 'B' }, 'Connect “Korvel Zenta 5”. The device that'],
  ['one in bootloader mode', { mode: 'bootloader' }, 'To leave that, unplug it'],
])('says what to do when %s is connected', (_, fields, text) => {
  const devices = [wanted, device({ path: '1', connected: true, ...fields })];
  const store = createWalletStore({
    reducers: { locale: localeReducer },
    preloadedState: { device: { ...deviceInitialState, devices } },
  });
  const { container } = render(
    <Provider store={store.store}>
      <IntlProviderForTests>
        <NavigationContainer>
          <Stack.Navigator>
            <Stack.Screen name="Any">
              {() => <ConnectionGuardContent selectOwnDevice={() => wanted} />}
            </Stack.Screen>
          </Stack.Navigator>
        </NavigationContainer>
      </IntlProviderForTests>
    </Provider>,
  );
  expect(container.textContent).toContain(text);
});
