// @vitest-environment jsdom
import { KorvelConnect } from '@korvel/connect';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { cleanup, render } from '@testing-library/react';
import { createWalletStore } from '@velto-common/discovery/testing';
import { ContinueOnKorvelScreen } from '@velto-native/device';
import { deviceAuthorizationReducer } from '@velto-native/device-authorization';
import { IntlProviderForTests, localeReducer } from '@velto-native/intl';
import { BackHandler } from 'react-native';
import { Provider } from 'react-redux';
import { afterEach, expect, it, vi } from 'vitest';
import { DeviceQuestionScreen } from './DeviceQuestionScreen';

afterEach(cleanup);

const Stack = createNativeStackNavigator();

it.each([
  ['a change', DeviceQuestionScreen],
  ['anything else', ContinueOnKorvelScreen],
])("calls the device off from %s with the phone's back button", (_, Screen) => {
  const listen = vi.spyOn(BackHandler, 'addEventListener').mockReturnValue({ remove: () => {} });
  const cancel = vi.spyOn(KorvelConnect, 'cancel').mockReset();
  const { store } = createWalletStore({
    reducers: { locale: localeReducer, deviceAuthorization: deviceAuthorizationReducer },
  });
  render(
    <Provider store={store}>
      <IntlProviderForTests>
        <NavigationContainer>
          <Stack.Navigator>
            <Stack.Screen name="Any" component={Screen} />
          </Stack.Navigator>
        </NavigationContainer>
      </IntlProviderForTests>
    </Provider>,
  );
  // The phone asks whoever has listened last.
  expect(listen.mock.calls.at(-1)?.[1]()).toBe(true);
  expect(cancel).toHaveBeenCalledOnce();
});
