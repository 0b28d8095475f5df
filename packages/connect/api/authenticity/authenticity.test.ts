import { settings } from '@korvel/settings';
import { bytesToHex, utf8ToBytes } from '@korvel/utils';
import { afterEach, expect, it, vi } from 'vitest';
import { withDevice } from '../../testing';

afterEach(() => {
  vi.restoreAllMocks();
});

it.each([
  ['QC20', false],
  ['QD31', false],
  ['QE30', false],
  ['QF30', true],
] as const)('a genuine %s proves itself', (model, hasMoreChips) =>
  withDevice({ model, mnemonic: null }, async ({ connect, device, answers }) => {
    answers.pairs = true;
    const serialNumber = bytesToHex(utf8ToBytes(device.state.serialNumber));
    const isGenuine = expect.objectContaining({ valid: true, serialNumber });
    expect(await connect.authenticateDevice({ allowDebugKeys: true })).toEqual({
      success: true,
      payload: {
        optigaResult: isGenuine,
        tropicResult: hasMoreChips ? isGenuine : null,
        mcuResult: hasMoreChips ? isGenuine : null,
      },
    });
    expect(device.asked.at(-1)).toBe('authenticate_device');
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
