// @vitest-environment jsdom
import type { FirmwareAuthenticityChecks } from '@korvel/connect';
import { act, renderHook } from '@testing-library/react';
import {
  appSettingsReducer,
  setCheckFirmwareAuthenticityEnabled,
} from '@velto-common/app-settings';
import { deviceActions, deviceReducer } from '@velto-common/device';
import { messageSystemReducer } from '@velto-common/message-system';
import { ServicesProvider } from '@velto-common/redux-utils';
import { createTestStore } from '@velto-common/redux-utils/testing';
import type { KorvelDevice } from '@velto-common/wallet-types';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import {
  filterInconclusiveAuthenticityChecks,
  useReportDeviceCompromised,
  useRetryFwAuthenticityChecks,
} from '.';

const NONE: FirmwareAuthenticityChecks = { firmwareRevision: null, firmwareHash: null };
const services = { reportSecurityCheck: vi.fn(), rerunFwAuthenticityChecksCall: vi.fn() };

let store: ReturnType<typeof createTestStore>;
beforeEach(() => {
  vi.useFakeTimers();
  const reducers = {
    device: deviceReducer,
    appSettings: appSettingsReducer,
    messageSystem: messageSystemReducer,
  };
  store = createTestStore({ reducers, services });
});
afterEach(() => {
  vi.useRealTimers();
  vi.clearAllMocks();
});

const wrapper = ({ children }: { children: ReactNode }) => (
  <ServicesProvider services={services}>
    <Provider store={store.store}>{children}</Provider>
  </ServicesProvider>
);

const createKnown = (checks: Partial<FirmwareAuthenticityChecks>, id = 'A') =>
  ({
    type: 'acquired',
    id,
    path: id,
    connected: true,
    features: { device_id: id, internal_model: 'QE30' },
    authenticityChecks: { ...NONE, ...checks },
  }) as KorvelDevice;
const offline = { success: false, error: 'cannot-perform-check-offline' } as const;

it('reports each failure of a device once, however often it is drawn', () => {
  const draw = ({ id, ...checks }: Partial<FirmwareAuthenticityChecks> & { id?: string }) => ({
    device: createKnown(checks, id),
  });
  const mismatch = { success: false, error: 'revision-mismatch' } as const;
  const { rerender } = renderHook(useReportDeviceCompromised, {
    wrapper,
    initialProps: draw({ firmwareRevision: mismatch }),
  });
  for (let count = 0; count < 9; count++) rerender(draw({ firmwareRevision: mismatch }));
  rerender(draw({ firmwareRevision: offline })); // nobody's fault
  rerender(
    draw({ firmwareRevision: mismatch, firmwareHash: { success: false, error: 'hash-mismatch' } }),
  );
  rerender(draw({ id: 'B', firmwareRevision: { success: false, error: 'other-error' } }));
  expect(services.reportSecurityCheck.mock.calls.map(([report]) => report)).toMatchObject([
    { level: 'error', checkType: 'Firmware revision', contextData: { model: 'QE30' } },
    { level: 'error', checkType: 'Firmware hash' },
    { level: 'warning', checkType: 'Firmware revision' },
  ]);
});

it('asks again every five seconds for as long as the check cannot be made', () => {
  const { rerunFwAuthenticityChecksCall: rerun } = services;
  const tell = (checks: Partial<FirmwareAuthenticityChecks>) =>
    act(() => void store.dispatch(deviceActions.deviceChanged(createKnown(checks))));
  const pass = (ms: number) => act(() => vi.advanceTimersByTime(ms));
  const device = createKnown({ firmwareRevision: offline });
  store.dispatch(deviceActions.connectDevice({ device }));
  store.dispatch(deviceActions.selectDevice(device));
  renderHook(useRetryFwAuthenticityChecks, { wrapper });
  pass(4999);
  expect(rerun).not.toHaveBeenCalled();
  pass(2001);
  tell({ firmwareRevision: { success: true } });
  pass(20_000);
  expect(rerun).toHaveBeenCalledOnce();

  tell({ firmwareRevision: offline });
  pass(10_000);
  expect(rerun).toHaveBeenCalledTimes(3);
  act(() => void store.dispatch(setCheckFirmwareAuthenticityEnabled(false)));
  pass(20_000);
  expect(rerun).toHaveBeenCalledTimes(3);
});

it.each([
  ['other-error', 'unknown-release', [null, 'unknown-release']],
  ['revision-mismatch', 'takes-too-long', ['revision-mismatch', null]],
  ['firmware-version-unknown', 'other-error', ['firmware-version-unknown', null]],
] as const)('keeps of %s and %s only what proves something', (revision, hash, kept) => {
  const { firmwareRevision, firmwareHash } = filterInconclusiveAuthenticityChecks({
    firmwareRevision: { success: false, error: revision },
    firmwareHash: { success: false, error: hash, attemptCount: 2 },
  });
  const errors = [firmwareRevision, firmwareHash].map((result) =>
    result?.success === false ? result.error : result,
  );
  expect(errors).toEqual(kept);
});
