// @vitest-environment jsdom
import { act, renderHook } from '@testing-library/react';
import { accountsActions } from '@velto-common/accounts';
import { deviceActions, PORTFOLIO_TRACKER_DEVICE_STATE } from '@velto-common/device';
import { createWalletStore } from '@velto-common/discovery/testing';
import { createAccount } from '@velto-common/wallet-utils/testing';
import { createImportedDeviceThunk } from '@velto-common/wallets';
import { Provider } from 'react-redux';
import { expect, it } from 'vitest';
import { useNetworkFilter } from './useNetworkFilter';

// The choice itself is never undone here: 'ltc' stays in the hook's state, and networks becomes
// empty because the last litecoin account is gone. Empty means no filter, so the bitcoin account
// would show again.
it('shows all accounts where none is on the chosen network any more', async () => {
  const place = { deviceState: PORTFOLIO_TRACKER_DEVICE_STATE };
  const [bitcoin, litecoin] = [createAccount('btc', place), createAccount('ltc', place)];
  const { store, dispatch, getState } = createWalletStore({
    preloadedState: { wallet: { accounts: [bitcoin, litecoin] } },
  });
  // Awaited because the next line reads devices[0], which exists only once the thunk has created
  // the device.
  await dispatch(createImportedDeviceThunk());
  dispatch(deviceActions.selectDevice(getState().device.devices[0]));
  const { result } = renderHook(useNetworkFilter, {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  act(() => result.current.toggle('ltc'));
  expect(result.current.networks).toEqual(['ltc']);
  // Inside act, so that the hook has rendered with the changed store before result.current is
  // read; void keeps the callback from returning the action.
  act(() => void dispatch(accountsActions.removeAccount([litecoin])));
  expect(result.current.networks).toEqual([]);
});
