// @vitest-environment jsdom
import { UI_REQUESTS } from '@korvel/connect';
import { NavigationContainer, StackActions } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, cleanup, render } from '@testing-library/react';
import { createWalletStore } from '@velto-common/discovery/testing';
import { deviceAuthorizationReducer } from '@velto-native/device-authorization';
import {
  AuthorizeDeviceStackRoutes,
  navigationContainerRef,
  RootStackRoutes,
} from '@velto-native/navigation';
import { Provider } from 'react-redux';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { useRequestScreen } from './useRequestScreen';

beforeEach(() => void vi.useFakeTimers());
// Unmounting comes first, so that the hook's cleanup clears its timer while the fake clock is
// still in place.
afterEach(() => {
  cleanup();
  vi.useRealTimers();
});

const { AuthorizeDeviceStack, ConnectPopup } = RootStackRoutes;
const Stack = createNativeStackNavigator();

/**
 * Gives the hook a component to live in; what it does is seen in the routes alone.
 */
function Request({ request }: { request?: 'open' | 'left' }) {
  useRequestScreen(ConnectPopup, request);
  return null;
}

function start() {
  const { store, dispatch } = createWalletStore({
    reducers: { deviceAuthorization: deviceAuthorizationReducer },
  });
  // The layout puts Request inside the navigator but beside its screens, so the hook can read the
  // stack's state and stays mounted while screens come and go.
  const draw = (request?: 'open' | 'left') => (
    <Provider store={store}>
      <NavigationContainer ref={navigationContainerRef}>
        <Stack.Navigator
          layout={({ children }) => (
            <>
              <Request request={request} />
              {children}
            </>
          )}
        >
          <Stack.Screen name="Home">{() => null}</Stack.Screen>
          <Stack.Screen name={AuthorizeDeviceStack}>{() => null}</Stack.Screen>
          <Stack.Screen name={ConnectPopup}>{() => null}</Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>
  );
  const { rerender } = render(draw());
  return {
    dispatch,
    /** What others want of the user; nothing ends it. */
    want: (request?: 'open' | 'left') => {
      // The hook closes its screen in a timeout of 0 ms, so the clock has to move before the
      // routes are read.
      rerender(draw(request));
      act(() => vi.advanceTimersByTime(1));
    },
    see: () => navigationContainerRef.getRootState()?.routes.map(({ name }) => name),
  };
}
const ask = (screen: AuthorizeDeviceStackRoutes) =>
  act(() => navigationContainerRef.navigate(AuthorizeDeviceStack, { screen } as never));

// With the PIN matrix open the popup is held back; over the connect screen it comes up at once.
// Going back then uncovers Home in the first case and removes the popup in the second, and in both
// the popup has to come up again.
it.each([
  [AuthorizeDeviceStackRoutes.PinMatrix, ['Home', AuthorizeDeviceStack]],
  [AuthorizeDeviceStackRoutes.ConnectAndUnlockDevice, ['Home', AuthorizeDeviceStack, ConnectPopup]],
])('comes up where the user is not answering a device: %s', (screen, expected) => {
  const { want, see } = start();
  ask(screen);
  want('open');
  expect(see()).toEqual(expected);
  act(() => navigationContainerRef.goBack());
  expect(see()?.at(-1)).not.toBe('Home');
  want();
  expect(see()).not.toContain(ConnectPopup);
});

// Here no device screen is open, so the routes alone would let the popup through. It is the PIN
// request in the store that holds it back.
it('waits for a PIN that is typed on another screen', () => {
  const { want, see, dispatch } = start();
  act(() => void dispatch({ type: UI_REQUESTS.REQUEST_PIN, payload: { device: { path: '1' } } }));
  want('open');
  expect(see()).toEqual(['Home']);
});

it('stays away once it was left, and comes back when others have closed all screens', () => {
  const { want, see } = start();
  want('open');
  // "left" doesn't close the screen; it just keeps the hook from showing it again after the goBack
  // below.
  want('left');
  act(() => navigationContainerRef.goBack());
  expect(see()).toEqual(['Home']);
  want('open');
  // The request stays "open" throughout, so losing the route is by itself enough to bring the
  // screen back.
  act(() => navigationContainerRef.dispatch(StackActions.popToTop()));
  expect(see()).toEqual(['Home', ConnectPopup]);
});
