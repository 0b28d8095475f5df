import { expect, it } from 'vitest';
import { payloadOf, withDevice } from '../../testing';

const path = "m/44'/128'/0'";

it('exports what shows an account’s payments, if the user agrees', () =>
  withDevice({}, async ({ connect, device }) => {
    const { address, watch_key } = payloadOf(await connect.moneroGetWatchKey({ path }));
    expect(address).toMatch(/^4\w{94}$/);
    expect(watch_key).toMatch(/^[\da-f]{64}$/);
    expect(payloadOf(await connect.moneroGetAddress({ path }))).toEqual({ address });
    expect(device.shown.at(-1)?.lines?.[0]?.text).toBe(address);
    device.willReject();
    expect(await connect.moneroGetWatchKey({ path })).toMatchObject({
      error: { code: 'Failure_ActionCancelled' },
    });
  }));

it.each([
  ['moneroGetWatchKey', `${path}/0`, /^Monero requires all path components to be hardened/],
  ['moneroGetWatchKey', "m/44'/128'", /at least 3 levels/],
  ['moneroSignTransaction', path, /do not sign Monero transactions yet/],
] as const)('refuses %s of %s', (name, wrong, message) =>
  withDevice({}, async ({ connect }) => {
    const answer = await connect[name]({ path: wrong });
    expect(answer).toMatchObject({ error: { message: expect.stringMatching(message) } });
  }),
);
