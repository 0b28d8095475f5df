import { settings } from '@korvel/settings';
import { afterEach, expect, it, vi } from 'vitest';
import { withDevice } from '../../testing';

afterEach(() => {
  vi.restoreAllMocks();
});

it.each(['QC20', 'QD31', 'QE30'] as const)('a genuine %s proves itself', (model) =>
  withDevice({ model, mnemonic: null }, async ({ connect, device }) => {
    const { serialNumber } = device.state;
    expect(await connect.authenticateDevice({ allowDebugKeys: true })).toMatchObject({
      success: true,
      payload: {
        optigaResult: { valid: true, serialNumber: Buffer.from(serialNumber).toString('hex') },
        tropicResult: null,
        mcuResult: null,
      },
    });
    expect(device.asked).toEqual(['authenticate_device']);
  }),
);

it('a device with keys that anybody has is not genuine in the hands of users', () =>
  withDevice({ model: 'QE30' }, async ({ connect }) => {
    const isRefused = {
      payload: { optigaResult: { valid: false, error: 'ROOT_PUBKEY_NOT_FOUND' } },
    };
    expect(await connect.authenticateDevice()).toMatchObject(isRefused);
    vi.spyOn(settings, 'buildKind', 'get').mockReturnValue('production');
    expect(await connect.authenticateDevice({ allowDebugKeys: true })).toMatchObject(isRefused);
  }));

it('a device that gives no proof at all has not proved itself', () =>
  withDevice({ model: 'QE30' }, async ({ connect, transport }) => {
    transport.willChange('DeviceAuthenticityProof', () => ({}));
    expect(await connect.authenticateDevice({ allowDebugKeys: true })).toMatchObject({
      payload: { optigaResult: { valid: false, error: 'RESPONSE_MALFORMED' }, mcuResult: null },
    });
  }));
