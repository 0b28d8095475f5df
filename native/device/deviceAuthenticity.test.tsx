// @vitest-environment jsdom

import { KorvelConnect } from '@korvel/connect';
import { renderHook } from '@testing-library/react';
import {
  deviceActions,
  deviceReducer,
  persistentDeviceDataReducer,
  selectDeviceAuthenticityByDeviceId,
} from '@velto-common/device';
import { messageSystemReducer } from '@velto-common/message-system';
import { ServicesProvider } from '@velto-common/redux-utils';
import { asServices, createTestStore } from '@velto-common/redux-utils/testing';
import type { KorvelDevice } from '@velto-common/wallet-types';
import { alertAtom } from '@velto-native/alerts';
import { featureFlagsReducer } from '@velto-native/config';
import { Provider as AtomsProvider, createStore } from 'jotai';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { expect, it, vi } from 'vitest';
import { useDeviceAuthenticityCheck } from './useDeviceAuthenticityCheck';

const proof = (valid: boolean) => ({
  success: true as const,
  payload: { optigaResult: { valid }, tropicResult: null, mcuResult: null },
});
const failure = (code: string) => ({ success: false as const, error: { code, message: 'no' } });

it.each([
  ['proves itself', proof(true), 'genuine', 'successful'],
  ['proves nothing', proof(false), 'counterfeit', 'compromised'],
  ['refuses the check', failure('Failure_ProcessError'), 'counterfeit', 'failed'],
  ['is told no by its user', failure('Failure_ActionCancelled'), undefined, 'cancelled'],
  ['is unplugged', failure('Device_Disconnected'), undefined, 'failed'],
])('a device that %s', async (_, answer, verdict, result) => {
  const store = createTestStore({
    reducers: {
      device: deviceReducer,
      persistentDeviceData: persistentDeviceDataReducer,
      messageSystem: messageSystemReducer,
      featureFlags: featureFlagsReducer,
    },
  });
  const device = {
    type: 'acquired',
    id: 'A',
    path: '1',
    features: { device_id: 'A' },
  } as KorvelDevice;
  store.dispatch(deviceActions.connectDevice({ device }));
  store.dispatch(deviceActions.selectDevice(device));
  const ask = vi.spyOn(KorvelConnect, 'authenticateDevice').mockResolvedValue(answer);
  const report = vi.fn();
  const atoms = createStore();
  const wrapper = ({ children }: { children: ReactNode }) => (
    <AtomsProvider store={atoms}>
      <ServicesProvider services={asServices({ analytics: { report } })}>
        <Provider store={store.store}>{children}</Provider>
      </ServicesProvider>
    </AtomsProvider>
  );
  const hook = renderHook(useDeviceAuthenticityCheck, { wrapper }).result.current;
  const verdicts: string[] = [];
  await hook.checkDeviceAuthenticity({
    handleSuccess: () => verdicts.push('genuine'),
    handleFailure: () => verdicts.push('counterfeit'),
  });
  expect(verdicts).toEqual(verdict ? [verdict] : []);
  expect(report.mock.calls[0]?.[0].payload).toEqual({ result });

  // Without a verdict nothing is held against it, and the user can have it checked again.
  const stored = selectDeviceAuthenticityByDeviceId(store.getState(), 'A');
  expect(stored?.valid).toBe(verdict && verdict === 'genuine');
  ask.mockResolvedValue(proof(true));
  await atoms.get(alertAtom)?.onPressPrimaryButton?.();
  expect(verdicts).toEqual([verdict ?? 'genuine']);
});
