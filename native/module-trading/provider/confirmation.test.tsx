// @vitest-environment jsdom

import { setCaptureException } from '@korvel/utils';
import { act, renderHook } from '@testing-library/react';
import { ServicesProvider } from '@velto-common/redux-utils';
import { createTestStore } from '@velto-common/redux-utils/testing';
import { type TradingType, tradingActions, tradingReducer } from '@velto-common/trading';
import type { ReactNode } from 'react';
import { AppState } from 'react-native';
import { Provider } from 'react-redux';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { CONFIRMATION_WAIT_MS, useProviderConfirmationStatus } from './confirmationStatus';
import { useBrowserStateChangeCallbacks } from './useBrowserAuth';
import { useOnForegroundCallback } from './useOnForegroundCallback';

// The tests move the clock by hand, so the 85 s waits take no real time.
beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

/**
 * The store needs this shape under "send" for the hook's selector to find a transaction of type
 * "final", the sign that the payment is ready.
 */
const payment = { what: { kind: 'transaction', transaction: { type: 'final' } } };

/**
 * Gives each test a fresh store with the real trading reducer, so a status goes through the same
 * actions as in the app. The helpers wrap each change in act, so effects have run before the next
 * expectation.
 */
function start() {
  const report = vi.fn();
  const store = createTestStore({
    reducers: {
      trading: tradingReducer,
      // A small reducer takes the place of the send state: it has no payment until the "composed"
      // action puts one in.
      send: (state = { signings: {} }, { type }) =>
        type === 'composed' ? { signings: { own: payment } } : state,
    },
  });
  const services = { dispatch: store.dispatch, analytics: { report } } as never;
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store.store}>
      <ServicesProvider services={services}>{children}</ServicesProvider>
    </Provider>
  );
  return {
    report,
    wrapper,
    status: () => store.getState().trading.general.providerConfirmationStatus,
    set: (status: Parameters<typeof tradingActions.setProviderConfirmationStatus>[0]) =>
      act(() => void store.dispatch(tradingActions.setProviderConfirmationStatus(status))),
    compose: () => act(() => void store.dispatch({ type: 'composed' })),
    wait: (ms: number) => act(() => void vi.advanceTimersByTime(ms)),
  };
}

it('gives a provider 85 s after its page closed, counted from the last close', () => {
  const { wrapper, status, set, wait, compose } = start();
  renderHook(useProviderConfirmationStatus, { wrapper });
  set('window_opened');
  // An open page has no time limit, so even ten full waits change nothing.
  wait(10 * CONFIRMATION_WAIT_MS);
  expect(status()).toBe('window_opened');
  set('window_closed_incomplete');
  // One millisecond before the deadline, the second close replaces the first timer. By the next
  // check 169,998 ms have passed since the first close but just 84,999 ms since the last, so the
  // status still stands.
  wait(CONFIRMATION_WAIT_MS - 1);
  set('window_closed_with_success');
  wait(CONFIRMATION_WAIT_MS - 1);
  expect(status()).toBe('window_closed_with_success');
  wait(1);
  expect(status()).toBe('confirmation_failed');
  // A late payment is better than none.
  compose();
  expect(status()).toBe('confirmation_success');
});

it('counts a payment that stands ready once the page has closed, and forgets all with its screen', () => {
  const { wrapper, status, set, wait, compose } = start();
  const { unmount } = renderHook(useProviderConfirmationStatus, { wrapper });
  compose();
  // A ready payment counts after a close or a failure, not while the status is "inactive".
  expect(status()).toBe('inactive');
  set('window_closed_incomplete');
  expect(status()).toBe('confirmation_success');
  // The close also started a timer. Waiting the full time shows that the change to success has
  // cleared it.
  wait(CONFIRMATION_WAIT_MS);
  expect(status()).toBe('confirmation_success');
  // Closing again confirms at once, as the payment is still in the store. Unmounting then resets
  // the status, and the wait shows that no leftover timer overwrites it.
  set('window_closed_incomplete');
  unmount();
  wait(CONFIRMATION_WAIT_MS);
  expect(status()).toBe('inactive');
});

// Each row gives the trade type, the status after opening and the number of reports. Just a sale
// moves the status, while an exchange is reported without it. A purchase gets a report function
// that does nothing, and without a type the handler returns early.
it.each([
  ['sell', 'window_opened', 1],
  ['exchange', 'inactive', 1],
  ['buy', 'inactive', 0],
  [undefined, 'inactive', 0],
] as [TradingType | undefined, string, number][])(
  'follows the page of a %s: %s, %i report',
  (type, opened, reports) => {
    const { wrapper, status, report } = start();
    const { result } = renderHook(() => useBrowserStateChangeCallbacks(type), { wrapper });
    act(() => result.current.handleBrowserOpened());
    expect(status()).toBe(opened);
    expect(report).toHaveBeenCalledTimes(reports);
    act(() => result.current.handleBrowserSuccess());
    expect(status()).toBe(type === 'sell' ? 'window_closed_with_success' : 'inactive');
  },
);

it('runs a callback once when the app is in front again, and reports its failure', async () => {
  // Receives the listener that the hook registers, so the test can play the app's state changes.
  let tell = (_state: string) => {};
  vi.spyOn(AppState, 'addEventListener').mockImplementation((_event, listener) => {
    tell = (state) => act(() => listener(state as never));
    return { remove() {} } as never;
  });
  const reported = vi.fn();
  setCaptureException(reported);
  const callback = vi.fn(async () => {
    throw new Error('offline');
  });
  const { result } = renderHook(() => useOnForegroundCallback(callback));
  // Coming to the front without a request must not run the callback.
  tell('background');
  tell('active');
  expect(callback).not.toHaveBeenCalled();
  tell('background');
  // The request is made in the background and has to wait. "inactive" doesn't count as being in
  // front, so the callback is still due until "active".
  act(() => result.current.setShouldWatchForForeground(true));
  tell('inactive');
  expect(callback).not.toHaveBeenCalled();
  tell('active');
  // A second round trip shows that the request was used up by the first.
  tell('background');
  tell('active');
  // The callback and its error handler run in promise steps, which this empty act lets finish.
  await act(async () => {});
  expect(callback).toHaveBeenCalledTimes(1);
  expect(reported).toHaveBeenCalledWith(
    expect.objectContaining({ name: 'AppStateChangeError', cause: new Error('offline') }),
    undefined,
  );
});
