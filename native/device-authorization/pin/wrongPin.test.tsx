// @vitest-environment jsdom
import { DEVICE, KorvelConnect, UI_REQUEST, UI_REQUESTS, UI_RESPONSE } from '@korvel/connect';
import { SimulatedUsbTransport, startConnect } from '@korvel/connect/testing';
import { act, renderHook } from '@testing-library/react';
import { createWalletStore, followLibrary } from '@velto-common/discovery/testing';
import { alertAtom } from '@velto-native/alerts';
import { IntlProviderForTests, localeReducer } from '@velto-native/intl';
import { createDevice } from '@velto-simulators/device';
import { Provider as AtomsProvider, createStore } from 'jotai';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { expect, it } from 'vitest';
import { useTellWrongPin } from './useTellWrongPin';

it('tells of a wrong PIN for as long as its device is there', async () => {
  const library = await startConnect({}, SimulatedUsbTransport, KorvelConnect);
  const store = createWalletStore({ reducers: { locale: localeReducer } });
  followLibrary(KorvelConnect, store.dispatch);
  const atoms = createStore();
  const wrapper = ({ children }: { children: ReactNode }) => (
    <AtomsProvider store={atoms}>
      <Provider store={store.store}>
        <IntlProviderForTests>{children}</IntlProviderForTests>
      </Provider>
    </AtomsProvider>
  );
  renderHook(useTellWrongPin, { wrapper });

  const device = createDevice({ model: 'QA10', pin: '1234' });
  KorvelConnect.on(UI_REQUEST, ({ type, requestId }) => {
    if (type !== UI_REQUESTS.REQUEST_PIN) return;
    const payload = device.pinPositions('4321');
    KorvelConnect.uiResponse({ type: UI_RESPONSE.RECEIVE_PIN, payload, requestId });
  });
  await act(() => library.attach(device));
  await act(() => KorvelConnect.getAddress({ path: "m/84'/0'/0'/0/0" }));
  const { testID } = atoms.get(alertAtom) ?? {};
  expect(testID).toBe('@device-authorization/wrong-pin');

  const gone = library.next(DEVICE.DISCONNECT);
  device.unplug();
  await act(() => gone);
  expect(atoms.get(alertAtom)).toBeNull();
});
