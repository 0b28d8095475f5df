import { resolveAfter } from '@korvel/utils';
import { createDevice } from '@velto-simulators/device';
import { describe, expect, it } from 'vitest';
import {
  DEVICE,
  DEVICE_EVENT,
  UI_EVENTS,
  UI_REQUEST,
  UI_REQUESTS,
  UI_RESPONSE,
} from './contract/events';
import { payloadOf, startConnect, withDevice } from './testing';

const PASSPHRASE_DEVICE = { model: 'QA10', pin: '1234', hasPassphrase: true } as const;
const FIRST = { path: "m/84'/0'/0'/0/0", showOnKorvel: false };
const FIRST_ADDRESS = 'bc1qcr8te4kr609gcawutmrza0j4xv80jy8z306fyu';

it.concurrent('asks for PIN and passphrase on the way to an address', () =>
  withDevice(
    { ...PASSPHRASE_DEVICE, label: 'Savings' },
    async ({ connect, record, answers, messages }) => {
      expect(record).toMatchObject({ type: 'acquired', label: 'Savings', mode: 'normal' });
      Object.assign(answers, { pin: '1234', passphrase: '' });
      const first = await connect.getAddress(FIRST);
      expect(first).toMatchObject({ success: true, payload: { address: FIRST_ADDRESS } });
      const asked = messages.filter(({ event }) => event === UI_REQUEST);
      expect(asked.map(({ type }) => type)).toEqual([
        UI_REQUESTS.REQUEST_PIN,
        UI_REQUESTS.REQUEST_PASSPHRASE,
      ]);
    },
  ));

it.concurrent('reads single addresses and bundles', () =>
  withDevice({}, async ({ connect, messages }) => {
    const taproot = { path: "m/86'/0'/0'/0/0", showOnKorvel: false };
    const answer = await connect.getAddress({ bundle: [FIRST, taproot] });
    expect(answer).toMatchObject({
      payload: [
        { address: FIRST_ADDRESS, serializedPath: FIRST.path },
        { address: 'bc1p5cyxnuxmeuwuvkwfem96lqzszd02n6xdcjrs20cac6yqjjwudpxqkedrcr' },
      ],
    });
    const progress = messages.filter(({ type }) => type === UI_EVENTS.BUNDLE_PROGRESS);
    expect(progress.map(({ payload }) => payload)).toMatchObject([
      { total: 2, progress: 0, response: { address: FIRST_ADDRESS } },
      { total: 2, progress: 1 },
    ]);
    // As calls made of optional parts come.
    const single = await connect.getAddress({ ...FIRST, bundle: undefined } as typeof FIRST);
    expect(single).toMatchObject({ payload: { address: FIRST_ADDRESS } });
    const wrong = await connect.getAddress({ ...FIRST, address: 'bc1qother' });
    expect(wrong).toMatchObject({ success: false, error: { message: 'Addresses do not match' } });
  }));

describe('a call that is cut short', () => {
  it.concurrent('answers "Device_Disconnected" when the cable is pulled, and works again after replugging', () =>
    withDevice({ user: 'waits' }, async ({ connect, device, next }) => {
      const shown = connect.getAddress({ path: FIRST.path });
      await next(UI_EVENTS.BUTTON_REQUEST);
      const gone = next(DEVICE.DISCONNECT);
      device.unplug();
      expect(await shown).toMatchObject({ error: { code: 'Device_Disconnected' } });
      await gone;
      const back = next(DEVICE.CONNECT);
      device.plugIn();
      await back;
      expect(await connect.getAddress(FIRST)).toMatchObject({ success: true });
    }));

  it.concurrent('answers the same when it was still waiting for its turn', () =>
    withDevice({ model: 'QF30' }, async ({ connect, device, next }) => {
      const pairing = connect.getFeatures();
      await next(UI_REQUESTS.REQUEST_KHP_PAIRING_TAG);
      const waiting = connect.getAddress(FIRST);
      await resolveAfter(10);
      device.unplug();
      for (const call of [pairing, waiting])
        expect(await call).toMatchObject({ error: { code: 'Device_Disconnected' } });
    }));

  it.concurrent('leaves the next call its own answer', () =>
    withDevice({ user: 'waits' }, async ({ connect, device, next }) => {
      const shown = connect.getAddress({ path: FIRST.path });
      await next(UI_EVENTS.BUTTON_REQUEST);
      connect.cancel('tx-timeout');
      const second = connect.getAddress({ path: "m/84'/0'/0'/0/1", showOnKorvel: false });
      expect(await shown).toMatchObject({
        error: { code: 'Method_Cancel', message: 'tx-timeout' },
      });
      expect(await second).toMatchObject({
        payload: { address: 'bc1qnjg0jd8228aq7egyzacy8cys3knf9xvrerkf9g' },
      });
      expect(device.screen.kind).toBe('home');
    }));

  it.concurrent('withdraws its questions, so that an answer without a name reaches the next call', () =>
    withDevice(PASSPHRASE_DEVICE, async ({ connect, answers, next }) => {
      answers.pin = '1234';
      const first = connect.getAddress(FIRST);
      await next(UI_REQUESTS.REQUEST_PASSPHRASE);
      connect.cancel();
      const second = connect.getAddress(FIRST);
      await next(UI_REQUESTS.REQUEST_PASSPHRASE);
      connect.uiResponse({ type: UI_RESPONSE.RECEIVE_PASSPHRASE, payload: { value: '' } });
      expect(await first).toMatchObject({ error: { code: 'Method_Cancel' } });
      expect(await second).toMatchObject({ payload: { address: FIRST_ADDRESS } });
    }));

  it.concurrent('gives way to a call that overrides it', () =>
    withDevice(PASSPHRASE_DEVICE, async ({ connect, answers, next }) => {
      answers.passphrase = '';
      const waiting = connect.getAddress(FIRST);
      await next(UI_REQUESTS.REQUEST_PIN);
      const refused = await connect.getFeatures();
      expect(refused).toMatchObject({ error: { code: 'Device_CallInProgress' } });
      const busy = connect.setBusy({ expiry_ms: 0 });
      expect(await waiting).toMatchObject({ error: { code: 'Method_Override' } });
      expect(await busy).toMatchObject({ success: true });
      answers.pin = '1234';
      expect(await connect.getAddress(FIRST)).toMatchObject({ success: true });
    }));
});

describe('wallets', () => {
  it.concurrent.each(['QA10', 'QF30'] as const)('%s never runs a call in another one', (model) =>
    withDevice({ model, hasPassphrase: true }, async (test) => {
      const { connect, answers, record, device, next } = test;
      answers.pairs = true;
      const open = async (passphrase: string, instance: number) => {
        answers.passphrase = passphrase;
        const device = { path: record.path, instance };
        const answer = await connect.getDeviceState({ device });
        if (!answer.success) throw new Error(answer.error.message);
        return { ...device, state: answer.payload.state };
      };
      const a = await open('a', 1);
      const b = await open('b', 2);
      expect(a.state.staticSessionId).not.toBe(b.state.staticSessionId);
      answers.passphrase = undefined;

      const addressOf = async (device: typeof a) => {
        const answer = await connect.getAddress({ device, ...FIRST, keepSession: true });
        return answer.success ? answer.payload.address : answer.error.code;
      };
      const [inA, inB] = [await addressOf(a), await addressOf(b)];
      expect(inA).not.toBe(inB);
      expect([await addressOf(b), await addressOf(a)]).toEqual([inB, inA]);
      // Opened while the first one is in use, it must not take the place of the second.
      const c = await open('c', 3);
      answers.passphrase = undefined;
      expect([inA, inB]).not.toContain(await addressOf(c));
      expect([await addressOf(b), await addressOf(a)]).toEqual([inB, inA]);

      // Calls that are for no wallet, or for the standard one, leave it open.
      const challenge = { challengeHidden: '', challengeVisual: 'now' };
      const login = async (device: object) => connect.requestLogin({ device, ...challenge });
      await connect.getFeatures();
      expect(await login(a)).toEqual(await login({ useEmptyPassphrase: true }));
      expect(await addressOf(a)).toBe(inA);

      // Without power the device forgets its wallets, and now the user types the other passphrase.
      device.unplug();
      const back = [next(DEVICE.CONNECT), next(DEVICE.CONNECT_UNACQUIRED)];
      device.plugIn();
      await Promise.race(back);
      answers.passphrase = 'b';
      const wrong = await connect.getAddress({ device: a, ...FIRST });
      expect(wrong).toMatchObject({
        error: { code: 'Device_InvalidState', message: 'Passphrase is incorrect' },
      });
      answers.passphrase = 'a';
      expect(await addressOf(a)).toBe(inA);
    }),
  );

  it.concurrent.each([
    ['another device', { isInBootloader: false }],
    ['one that does not tell which it is', { isInBootloader: true }],
  ])('never runs a call on %s', (_, options) =>
    withDevice({}, async ({ connect, record, device, attach }) => {
      const opened = await connect.getDeviceState();
      if (!opened.success) throw new Error(opened.error.message);
      const { state } = opened.payload;
      device.unplug();
      const other = await attach(createDevice(options));
      for (const path of options.isInBootloader ? [record.path] : [record.path, other.path])
        for (const call of [connect.wipeDevice, connect.firmwareUpdate])
          for (const selector of [{ path, state }, record])
            expect(await call({ device: selector })).toMatchObject({
              error: { code: 'Device_InvalidState' },
            });
    }),
  );
});

it('tells secrets neither to its log nor to the screens that ask the user', async () => {
  const told: unknown[] = [];
  const write = (...line: unknown[]) => void told.push(line);
  const { connect, attach, answers, messages } = await startConnect({
    createLogger: () => ({ debug: write, info: write, warn: write, error: write }),
  });
  Object.assign(answers, { pairs: true, passphrase: 'correct horse' });
  const device = createDevice({ model: 'QF30', hasPassphrase: true });
  await attach(device);
  const { credential, host_static_key } = payloadOf(await connect.khpGetCredentials());
  const { private_key } = payloadOf(await connect.evoluGetDelegatedIdentityKey({}));
  const { xpub } = payloadOf(await connect.getPublicKey({ path: "m/84'/0'/0'" }));
  told.push(...messages.filter(({ event }) => event !== DEVICE_EVENT));
  const text = JSON.stringify(told);
  expect(text).toContain('KhpCreateNewSession');
  expect(text).toContain(UI_EVENTS.BUTTON_REQUEST);
  for (const secret of [answers.passphrase, credential, host_static_key, private_key, xpub])
    expect(text).not.toContain(secret);
  device.unplug();
  connect.dispose();
});

describe('messages', () => {
  const message = 'This is an example of a signed message.';

  it.concurrent('signs them and has them verified', () =>
    withDevice({}, async ({ connect, messages }) => {
      const signed = await connect.signMessage({ path: FIRST.path, coin: 'btc', message });
      if (!signed.success) throw new Error(signed.error.message);
      const { address, signature } = signed.payload;
      expect(address).toBe(FIRST_ADDRESS);
      expect(messages.find(({ type }) => type === UI_EVENTS.BUTTON_REQUEST)).toMatchObject({
        payload: { data: { type: 'message', coin: 'BTC', serializedPath: FIRST.path, message } },
      });
      const check = { address, signature, coin: 'btc' };
      expect(await connect.verifyMessage({ ...check, message })).toMatchObject({ success: true });
      const other = await connect.verifyMessage({ ...check, message: `${message} ` });
      expect(other).toMatchObject({ success: false });
    }));

  it.concurrent('verifies a signature made elsewhere', () =>
    withDevice({}, async ({ connect }) => {
      const known = {
        address: '1F3sAm6ZtwLAUnj7d38pGFxtP3RVEvtsbV',
        signature:
          'H9L5yLFjti0QTHhPyFrZCT1V/MMnBtXKmoiKDZ78NDBjERki6ZTQZdSMCtkgoNmp17By9ItJr8o7ChX0XxY91nk=',
      };
      const params = { ...known, coin: 'btc', message };
      expect(await connect.verifyMessage(params)).toMatchObject({ success: true });
    }));
});
