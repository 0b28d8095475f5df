import { resolveAfter } from '@korvel/utils';
import { createDevice, type SimulatedDevice } from '@velto-simulators/device';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import type { DeviceMessageObject } from '../contract/device';
import { DEVICE, UI_EVENTS, UI_REQUESTS } from '../contract/events';
import { payloadOf, startConnect, type TestConnect, withDevice } from '../testing';

const path = "m/84'/0'/0'/0/0";
const PASSPHRASES = ['green', 'blue'];

/** The same choices in every run. */
function createDice(seed: number) {
  let state = seed;
  return (sides: number) => {
    state = (state * 48271) % 2147483647;
    return state % sides;
  };
}

describe('two wallets of one device', () => {
  let test: TestConnect;
  const device = createDevice({ hasPassphrase: true });
  const plugIn = () => test.attach(device);

  beforeEach(async () => {
    test = await startConnect();
    await plugIn();
  });
  afterEach(() => {
    device.unplug();
    test.connect.dispose();
  });

  async function openWallets() {
    const wallets = [];
    for (const [place, passphrase] of PASSPHRASES.entries()) {
      test.answers.passphrase = passphrase;
      const opened = await test.connect.getDeviceState({ device: { instance: place + 1 } });
      const selector = { instance: place + 1, state: payloadOf(opened).state };
      const { address } = payloadOf(await test.connect.getAddress({ device: selector, path }));
      wallets.push({ selector, address, passphrase });
    }
    return wallets;
  }

  it('answer from their own keys, however calls, cancels, cables and silence meet', async () => {
    const { connect, answers } = test;
    const wallets = await openWallets();
    expect(wallets[0]?.address).not.toBe(wallets[1]?.address);
    const roll = createDice(7);
    let answered = 0;
    for (let round = 0; round < 100; round++) {
      const order = roll(2) ? wallets : [...wallets].reverse();
      // A wallet that the device has forgotten asks for its passphrase again.
      answers.passphrase = order[0]?.passphrase;
      if (round === 50) device.willNeverAnswer('Address');
      const asked = order.map(async ({ selector, address }, place) => {
        if (place && roll(2)) await resolveAfter(roll(3));
        const answer = await connect.getAddress({ device: selector, path });
        if (!answer.success) return;
        expect(answer.payload.address).toBe(address);
        answered++;
      });
      if (round === 50) await resolveAfter(50);
      if (round === 50 || roll(10) === 0) connect.cancel();
      if (round === 25) {
        device.unplug();
        await plugIn();
      }
      await Promise.all(asked);
    }
    expect(answered).toBeGreaterThan(70);
  });
});

it.each([
  ['a QB20', 'QB20', false],
  ['a QB20 that nobody could read before', 'QB20', true],
  ['a QF30', 'QF30', false],
] as const)(
  'finds a wallet on its own device, after %s was asked for it in vain',
  async (_, model, isUnread) => {
    const khp = { pairingMethods: ['CodeEntry' as const], appName: 'Velto', knownCredentials: [] };
    const { answers, attach, connect, messages, next, transport } = await startConnect({ khp });
    answers.pairs = true;
    const mine = createDevice();
    const other = createDevice({ model });
    await attach(mine);
    const { state } = payloadOf(await connect.getDeviceState());
    const ask = () => connect.getAddress({ device: { state }, path });
    const address = payloadOf(await ask());
    mine.unplug();
    if (isUnread)
      transport.willChange('Features', () => {
        throw new Error('Nothing was read');
      });
    const { path: place } = await attach(other);
    expect(await ask()).toMatchObject({ error: { code: 'Device_InvalidState' } });

    const isBack = next(DEVICE.CONNECT);
    mine.plugIn();
    await isBack;
    expect(payloadOf(await ask())).toEqual(address);
    const told = messages.map(({ payload }) => payload as Partial<DeviceMessageObject>);
    expect(told.filter((record) => record?.path === place && record.state)).toEqual([]);
    mine.unplug();
    other.unplug();
    connect.dispose();
  },
);

const cancelled = { success: false, error: { code: 'Method_Cancel' } };

/** Calls off what asks a slow device what it is, which it still says later. */
async function giveUpFirstWord({ connect, device }: TestConnect & { device: SimulatedDevice }) {
  let wasSlow = false;
  device.willTakeTime((moment) => {
    if (wasSlow || moment !== 'begin') return 0;
    wasSlow = true;
    return 3000;
  });
  const left = connect.getFeatures();
  await vi.waitFor(() => expect(wasSlow).toBe(true));
  connect.cancel();
  expect(await left).toMatchObject(cancelled);
}

describe('a slow device that is called off', () => {
  it.concurrent.each([
    ['QA10', 'begin', cancelled, 'Old'],
    ['QB20', 'begin', cancelled, 'Old'],
    ['QF30', 'begin', cancelled, 'Old'],
    ['QA10', 'answer', { success: true }, 'New'],
    ['QB20', 'answer', { success: true }, 'New'],
    ['QF30', 'answer', { success: true }, 'New'],
  ] as const)(
    'tells whether it has changed, and serves the next call (%s, slow to %s)',
    (model, slowTo, outcome, label) =>
      withDevice({ model, label: 'Old' }, async ({ answers, connect, device }) => {
        answers.pairs = true;
        payloadOf(await connect.getFeatures());
        device.willTakeTime((moment, request) =>
          moment === slowTo && request === 'ApplySettings' ? 3000 : 0,
        );
        const renamed = connect.applySettings({ label: 'New' });
        await resolveAfter(200);
        connect.cancel();
        expect(await renamed).toMatchObject(outcome);
        expect(device.state.label).toBe(label);
        expect(payloadOf(await connect.getFeatures()).label).toBe(label);
        expect(await connect.getAddress({ path })).toMatchObject({ success: true });
      }),
  );

  it.concurrent.each(['QA10', 'QB20', 'QF30'] as const)(
    'ends the next call with no answer to the last one (%s, slow to begin)',
    (model) =>
      withDevice({ model }, async ({ answers, connect, device }) => {
        answers.pairs = true;
        const { address } = payloadOf(await connect.getAddress({ path }));
        const isFirstWord = (request: string) => /^(Initialize|GetFeatures)$/.test(request);
        let wasSlow = false;
        device.willTakeTime((moment, request) => {
          if (wasSlow || moment !== 'begin' || !isFirstWord(request)) return 0;
          wasSlow = true;
          return 4000;
        });
        const left = connect.getAddress({ path });
        await vi.waitFor(() => expect(wasSlow).toBe(true));
        connect.cancel();
        expect(await left).toMatchObject(cancelled);
        expect(payloadOf(await connect.getAddress({ path })).address).toBe(address);
      }),
  );

  it.concurrent.each([
    ['its PIN from the phone', { model: 'QA10', pin: '1234' }],
    ['its PIN', { pin: '1234' }],
    ['a passphrase', { hasPassphrase: true }],
    ['a wallet that it lacks', { mnemonic: null }],
  ] as const)(
    'serves the next calls, though it wants %s before it says anything else',
    (_, state) =>
      withDevice(state, async (test) => {
        test.device.willGuard('Ping');
        await giveUpFirstWord(test);
        payloadOf(await test.connect.getFeatures());
        const answer = await test.connect.getFirmwareHash({ challenge: '00'.repeat(32) });
        expect(payloadOf(answer).hash).toMatch(/^[0-9a-f]{64}$/);
        expect(test.device.screen.kind).toBe('home');
      }),
  );

  it.concurrent.each(['QB20', 'QF30'] as const)(
    'does what the next call wants, though it first says once more what it is (%s)',
    (model) =>
      withDevice({ model }, async (test) => {
        test.answers.pairs = true;
        payloadOf(await test.connect.getFeatures());
        await giveUpFirstWord(test);
        await giveUpFirstWord(test);
        const renamed = await test.connect.applySettings({ label: 'New' });
        expect(renamed).toMatchObject({ success: true });
      }),
  );

  it.concurrent('lets go of it, though it says nothing after it was unlocked', () =>
    withDevice({ model: 'QA10', pin: '1234' }, async ({ answers, connect, device, next }) => {
      answers.pin = '1234';
      const asked = next(UI_REQUESTS.REQUEST_PIN);
      const left = connect.getAddress({ path });
      await asked;
      device.willNeverAnswer('Features');
      await vi.waitFor(() => expect(device.isLocked).toBe(false));
      await resolveAfter(200);
      connect.cancel();
      expect(await left).toMatchObject(cancelled);
      expect(await connect.getAddress({ path })).toMatchObject({ success: true });
    }));

  it.concurrent('lets go of it, though it takes no more words', () =>
    withDevice({ user: 'waits' }, async ({ connect, next, transport }) => {
      const isAsked = next(UI_EVENTS.BUTTON_REQUEST);
      const left = connect.getAddress({ path });
      await isAsked;
      await resolveAfter(200);
      transport.api.write = () => new Promise(() => {});
      connect.cancel();
      expect(await left).toMatchObject(cancelled);
    }));

  it.concurrent('serves the next call, though it fell silent when it was read once more', () =>
    withDevice({ label: 'Old' }, async ({ connect, device }) => {
      payloadOf(await connect.getFeatures());
      device.willTakeTime((moment, request) =>
        moment === 'answer' && request === 'ApplySettings' ? 1000 : 0,
      );
      const renamed = connect.applySettings({ label: 'New' });
      await vi.waitFor(() => expect(device.state.label).toBe('New'));
      device.willNeverAnswer('Features');
      connect.cancel();
      expect(await renamed).toMatchObject({ success: true });
      expect(await connect.getAddress({ path })).toMatchObject({ success: true });
    }));

  it.concurrent('leaves a question that it comes to only later', () =>
    withDevice({ user: 'waits' }, async ({ connect, device }) => {
      device.willTakeTime((moment, request) =>
        moment === 'begin' && request === 'ApplySettings' ? 3000 : 0,
      );
      const renamed = connect.applySettings({ label: 'New' });
      await resolveAfter(200);
      connect.cancel();
      expect(await renamed).toMatchObject(cancelled);
      await vi.waitFor(() => expect(device.asked).toEqual(['apply_settings']), 5000);
      await vi.waitFor(() => expect(device.screen.kind).toBe('home'));
    }));

  it.concurrent('tells that it was wiped, though its bootloader asks without a word', () =>
    withDevice({ isInBootloader: true }, async ({ connect, device }) => {
      device.willTakeTime((moment, request) =>
        moment === 'answer' && request === 'WipeDevice' ? 3000 : 0,
      );
      const wiped = connect.wipeDevice();
      await vi.waitFor(() => expect(device.state.mnemonic).toBeNull());
      connect.cancel();
      expect(await wiped).toMatchObject({ success: true });
    }));

  it.concurrent('gives nobody the signature that it makes all the same', () =>
    withDevice({}, async ({ connect, device, next }) => {
      device.willTakeTime((moment) => (moment === 'answer' ? 500 : 0));
      const signed = connect.signMessage({ path, message: 'hello' });
      await next(UI_EVENTS.BUTTON_REQUEST);
      await resolveAfter(100);
      connect.cancel();
      expect(await signed).toMatchObject(cancelled);
    }));
});

it.concurrent('lets a device ask for its PIN before it says what it is', () =>
  withDevice({ model: 'QA10', pin: '1234' }, async ({ answers, connect, device }) => {
    answers.pin = '1234';
    device.willGuard('Initialize');
    expect(await connect.getAddress({ path })).toMatchObject({ success: true });
  }));

it('waits a minute for a device that lost a word, and serves the call after that', () =>
  withDevice({}, async (test) => {
    await giveUpFirstWord(test);
    test.device.willNeverAnswer('Success');
    vi.useFakeTimers({ shouldAdvanceTime: true });
    const next = test.connect.getFeatures();
    await vi.advanceTimersByTimeAsync(70_000);
    vi.useRealTimers();
    expect(await next).toMatchObject({ error: { code: 'Device_InitializeFailed' } });
    expect(await test.connect.getAddress({ path })).toMatchObject({ success: true });
  }));

it('says that it does not know what a device has done that fell silent', () =>
  withDevice({}, async ({ connect, device }) => {
    payloadOf(await connect.getFeatures());
    device.willTakeTime((moment, request) =>
      moment === 'answer' && request === 'ApplySettings' ? 1e6 : 0,
    );
    const renamed = connect.applySettings({ label: 'New' });
    await vi.waitFor(() => expect(device.state.label).toBe('New'));
    vi.useFakeTimers({ shouldAdvanceTime: true });
    connect.cancel();
    await vi.advanceTimersByTimeAsync(46_000);
    vi.useRealTimers();
    expect(await renamed).toMatchObject({ error: { code: 'Device_OutcomeUnknown' } });
  }));

it.concurrent('does not call a change cancelled that the device was unplugged in', () =>
  withDevice({}, async ({ connect, device }) => {
    device.willTakeTime((moment, request) =>
      moment === 'answer' && request === 'ApplySettings' ? 60_000 : 0,
    );
    const renamed = connect.applySettings({ label: 'New' });
    await vi.waitFor(() => expect(device.state.label).toBe('New'));
    connect.cancel();
    await resolveAfter(200);
    device.unplug();
    expect(await renamed).toMatchObject({ error: { code: 'Device_Disconnected' } });
  }));

it.concurrent('counts a change that the device was unplugged after', () =>
  withDevice({}, async ({ connect, device }) => {
    payloadOf(await connect.getFeatures());
    let isChanged = false;
    device.willTakeTime((_, request) => {
      isChanged ||= request === 'ApplySettings';
      return isChanged && request === 'GetFeatures' ? 60_000 : 0;
    });
    const renamed = connect.applySettings({ label: 'New' });
    await vi.waitFor(() => expect(device.state.label).toBe('New'));
    await resolveAfter(200);
    device.unplug();
    expect(await renamed).toMatchObject({ success: true });
  }));
