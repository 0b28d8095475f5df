// @vitest-environment jsdom
import { NavigationContainer } from '@react-navigation/native';
import { cleanup, render } from '@testing-library/react';
import { createTestStore } from '@velto-common/redux-utils/testing';
import { sendFormActions } from '@velto-common/send';
import { createFinalTransaction, createForm } from '@velto-common/wallet-utils/testing';
import { createNativeStackNavigator } from '@velto-native/navigation';
import { Provider } from 'react-redux';
import { afterEach, expect, it } from 'vitest';
import { prepareSendFormReducer } from '../sendSlice';
import { useGiveUpWithScreen } from './sendAtOnce';

afterEach(cleanup);

const Stack = createNativeStackNavigator();
function SigningScreen() {
  useGiveUpWithScreen();
  return null;
}

it.each([
  ['its own signing', undefined, undefined],
  ['no payment that was begun since', 'next', 'next'],
])('a screen that is left gives up %s', (_, begun, left) => {
  const reducers = { send: prepareSendFormReducer({} as never) };
  const { store, dispatch, getState } = createTestStore({ reducers });
  const ask = (callId: string) =>
    dispatch(
      sendFormActions.storePrecomposedTransaction({
        accountKey: 'xpub-btc-session',
        formState: createForm([]),
        precomposedTransaction: createFinalTransaction({}),
        callId,
      }),
    );
  ask('own');
  const { unmount } = render(
    <Provider store={store}>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="Signing" component={SigningScreen} />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  if (begun) ask(begun);
  unmount();
  expect(getState().send.signings.own?.callId).toBe(left);
});
