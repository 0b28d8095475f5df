import { bytesToHex, concatBytes, hexToBytes, utf8ToBytes } from '@korvel/utils';
import { hmac } from '@noble/hashes/hmac.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { entropyToMnemonic } from '@scure/bip39';
import { wordlist } from '@scure/bip39/wordlists/english.js';
import { describe, expect, it } from 'vitest';
import { createDevice, createFirmwareImage, TEST_MNEMONIC } from '.';
import { parsePath } from './keys/path';
import { createWallet } from './keys/wallet';
import { plugIntoHost } from './testing';

const ADDRESS = { address_n: parsePath("m/84'/0'/0'/0/0"), script_type: 'SPENDWITNESS' };
const OWN = 'bc1qcr8te4kr609gcawutmrza0j4xv80jy8z306fyu';
const code = (answer: { message: Record<string, unknown> }) => answer.message.code;

describe('prompts', () => {
  it('ends a question when the user says no, or the host gives up', async () => {
    const device = createDevice();
    const host = plugIntoHost(device);
    device.willReject();
    const shown = { ...ADDRESS, show_display: true };
    expect(code(await host.call('GetAddress', shown))).toBe('Failure_ActionCancelled');

    for (const [message, answer] of [
      ['Cancel', 'Failure'],
      ['Initialize', 'Features'],
      ['Ping', 'Failure'],
    ]) {
      device.willWait();
      await host.send('GetAddress', shown);
      expect((await host.receive()).type).toBe('ButtonRequest');
      await host.send('ButtonAck');
      await host.send(message!);
      expect((await host.receive()).type).toBe(answer);
      expect(device.screen.kind).toBe('home');
    }
    expect((await host.call('GetAddress', ADDRESS)).message.address).toBe(OWN);
  });

  it('keeps one wallet for each session, and asks for its passphrase once', async () => {
    const device = createDevice({ hasPassphrase: true });
    const host = plugIntoHost(device);
    const open = async (passphrase: string) => {
      const { session_id } = (await host.call('Initialize')).message;
      await host.call('GetAddress', ADDRESS);
      const { address } = (await host.call('PassphraseAck', { passphrase })).message;
      return { session_id, address };
    };
    const hidden = await open('hidden');
    const standard = await open('');
    expect(standard.address).toBe(OWN);
    expect(hidden.address).not.toBe(OWN);
    for (const { session_id, address } of [hidden, standard]) {
      await host.call('Initialize', { session_id });
      expect((await host.call('GetAddress', ADDRESS)).message.address).toBe(address);
    }
    expect(device.asked).toEqual(['passphrase_host1']);
  });

  it.each([
    [
      'a path of another coin',
      { address_n: parsePath("m/84'/2'/0'/0/0"), script_type: 'SPENDWITNESS' },
    ],
    ['a path of another kind', { ...ADDRESS, script_type: 'SPENDADDRESS' }],
    [
      'a protected path',
      { address_n: parsePath("m/10025'/0'/0'/1'/0/0"), script_type: 'SPENDTAPROOT' },
    ],
    ['an unknown coin', { ...ADDRESS, coin_name: 'Nocoin' }],
  ])('refuses %s', async (_, message) => {
    const host = plugIntoHost(createDevice());
    expect(code(await host.call('GetAddress', message))).toBe('Failure_DataError');
  });
});

describe('PIN', () => {
  it('is typed by place on a first-generation device', async () => {
    const device = createDevice({ model: 'QA10', pin: '1357' });
    const host = plugIntoHost(device);
    expect((await host.call('GetAddress', ADDRESS)).type).toBe('PinMatrixRequest');
    // Its user has to see the figures for as long as it waits.
    device.lock();
    expect(device.screen.kind).toBe('matrix');
    const wrong = await host.call('PinMatrixAck', { pin: device.pinPositions('9999') });
    expect(code(wrong)).toBe('Failure_PinInvalid');
    await host.call('GetAddress', ADDRESS);
    const right = await host.call('PinMatrixAck', { pin: device.pinPositions('1357') });
    expect(right.message.address).toBe(OWN);
  });

  it('wipes the device after too many guesses, and at once for the wipe code', async () => {
    for (const pins of [Array.from({ length: 16 }, () => '0000'), ['9999']]) {
      const device = createDevice({ pin: '1234', wipeCode: '9999' });
      const { deviceId } = device.state;
      device.willEnterPin(...pins);
      const answer = await plugIntoHost(device).call('GetAddress', ADDRESS);
      expect(code(answer)).toBe('Failure_PinInvalid');
      expect(device.state).toMatchObject({ mnemonic: null, pin: null });
      expect(device.state.deviceId).not.toBe(deviceId);
    }
  });

  it('is asked again after the power was gone, on the same device', async () => {
    const device = createDevice({ label: 'Mine' });
    const host = plugIntoHost(device);
    expect((await host.call('ChangePin')).type).toBe('Success');
    expect((await host.call('GetFeatures')).message).toMatchObject({ unlocked: true });
    const saved = JSON.parse(JSON.stringify(device.state));
    const again = plugIntoHost(createDevice(saved));
    const { message } = await again.call('GetFeatures');
    expect(message).toMatchObject({ label: 'Mine', unlocked: false, pin_protection: true });
  });
});

describe('a new wallet', () => {
  it('comes from the entropy of both sides, and the host can check that', async () => {
    const device = createDevice({ mnemonic: null });
    const host = plugIntoHost(device);
    const ownEntropy = 'ab'.repeat(32);
    const path = parsePath("m/84'/0'/0'");
    const first = await host.call('ResetDevice', { entropy_check: true, strength: 128 });
    expect((await host.call('EntropyAck', { entropy: ownEntropy })).type).toBe('EntropyCheckReady');
    const { xpub } = (await host.call('GetPublicKey', { address_n: path })).message;

    const second = await host.call('EntropyCheckContinue', { finish: false });
    const revealed = hexToBytes(second.message.prev_entropy as string);
    expect(bytesToHex(hmac(sha256, revealed, new Uint8Array()))).toBe(
      first.message.entropy_commitment,
    );
    const entropy = sha256(concatBytes(revealed, hexToBytes(ownEntropy))).slice(0, 16);
    const wallet = createWallet(entropyToMnemonic(entropy, wordlist), '');
    expect(wallet.node(path).publicExtendedKey).toBe(xpub);

    await host.call('EntropyAck', { entropy: ownEntropy });
    expect((await host.call('EntropyCheckContinue', { finish: true })).type).toBe('Success');
    expect(device.state.mnemonic?.split(' ')).toHaveLength(12);
    expect(device.state.backup).toBe('done');
    const words = device.shown.flatMap(({ title, lines }) =>
      title === 'Write these words down' ? lines!.map(({ text }) => text) : [],
    );
    expect(words.join(' ')).toBe(device.state.mnemonic);
  });

  it('comes back from its words, typed on the device or on the host', async () => {
    const touch = createDevice({ mnemonic: null });
    touch.willTypeWords(TEST_MNEMONIC);
    expect((await plugIntoHost(touch).call('RecoveryDevice')).type).toBe('Success');
    expect(touch.state.mnemonic).toBe(TEST_MNEMONIC);

    const buttons = createDevice({ model: 'QA10', mnemonic: null });
    const host = plugIntoHost(buttons);
    let answer = await host.call('RecoveryDevice', { word_count: 12 });
    for (const word of TEST_MNEMONIC.split(' ')) answer = await host.call('WordAck', { word });
    expect(answer.type).toBe('Success');
    expect(buttons.state.mnemonic).toBe(TEST_MNEMONIC);
  });

  it.each([
    ['Slip39_Basic', 20, [0]],
    ['Slip39_Advanced', 60, [2, 0]],
  ])(
    'keeps a %s backup on %i words, and comes back from enough of its parts',
    async (backup_type, count, enough) => {
      const device = createDevice({ mnemonic: null });
      const host = plugIntoHost(device);
      await host.call('ResetDevice', { backup_type });
      await host.call('EntropyAck', { entropy: '42'.repeat(32) });
      expect((await host.call('GetFeatures')).message).toMatchObject({
        backup_type,
        initialized: true,
      });
      const pages = device.shown.filter(({ title }) => title.startsWith('Write '));
      const words = pages.flatMap(({ lines = [] }) => lines.map(({ text }) => text));
      expect(words).toHaveLength(count);

      const parts = enough.map((part) => words.slice(part * 20, part * 20 + 20).join(' '));
      const other = createDevice({ mnemonic: null });
      other.willTypeWords(...parts);
      const otherHost = plugIntoHost(other);
      expect((await otherHost.call('RecoveryDevice')).type).toBe('Success');
      const address = await host.call('GetAddress', ADDRESS);
      expect(await otherHost.call('GetAddress', ADDRESS)).toEqual(address);

      device.willTypeWords(...parts);
      expect((await host.call('RecoveryDevice', { type: 'DryRun' })).type).toBe('Success');
      const [first = '', ...rest] = parts;
      const [a, b, ...more] = first.split(' ');
      device.willTypeWords([b, a, ...more].join(' '), ...rest);
      expect(code(await host.call('RecoveryDevice', { type: 'DryRun' }))).toBe(
        'Failure_ProcessError',
      );
    },
  );

  it('tells whether a backup fits', async () => {
    const device = createDevice();
    const host = plugIntoHost(device);
    expect((await host.call('RecoveryDevice', { type: 'DryRun' })).type).toBe('Success');
    device.willTypeWords(`${'zoo '.repeat(11)}wrong`);
    expect(code(await host.call('RecoveryDevice', { type: 'DryRun' }))).toBe(
      'Failure_ProcessError',
    );
    expect(device.state.mnemonic).toBe(TEST_MNEMONIC);
  });
});

describe('firmware', () => {
  const restarted = (device: ReturnType<typeof createDevice>) =>
    new Promise<void>((resolve) => device.once('plugged', () => resolve()));

  it.each(['QA10', 'QE30'] as const)('updates a %s and keeps its wallet', async (model) => {
    const version = model === 'QA10' ? [1, 12, 0] : [2, 8, 1];
    const next = model === 'QA10' ? [1, 13, 1] : [2, 8, 9];
    const firmware = { version: version as [number, number, number], isBitcoinOnly: false };
    const device = createDevice({ model, firmware });
    const host = plugIntoHost(device);
    const reboot = restarted(device);
    expect((await host.call('RebootToBootloader')).type).toBe('Success');
    await reboot;
    device.unplug();
    const bootloader = plugIntoHost(device);
    expect((await bootloader.call('GetFeatures')).message.bootloader_mode).toBe(true);
    expect(code(await bootloader.call('GetAddress', ADDRESS))).toBe('Failure_UnexpectedMessage');

    const whole = createFirmwareImage({ model, version: next as [number, number, number] });
    const image = model === 'QA10' ? whole.slice(256) : whole;
    const upload = async (bytes: Uint8Array) => {
      let answer = await bootloader.call('FirmwareErase', { length: bytes.length });
      if (model === 'QA10') return bootloader.call('FirmwareUpload', { payload: bytes });
      while (answer.type === 'FirmwareRequest') {
        const { offset, length } = answer.message as Record<string, number>;
        const payload = bytes.subarray(offset, offset! + length!);
        answer = await bootloader.call('FirmwareUpload', { payload });
      }
      return answer;
    };
    const damaged = image.slice();
    damaged[100_000]! ^= 1;
    expect(code(await upload(damaged))).toBe('Failure_FirmwareError');
    const start = restarted(device);
    expect((await upload(image)).type).toBe('Success');
    await start;
    expect(device.state).toMatchObject({
      firmware: { version: next },
      isInBootloader: false,
      mnemonic: TEST_MNEMONIC,
    });
  });
});

describe('hostile modes', () => {
  it('a cable can be pulled at any byte', async () => {
    for (let bytes = 0; bytes < 400; bytes += 7) {
      const device = createDevice({ model: 'QB20' });
      device.willUnplugAfter(bytes);
      const host = plugIntoHost(device);
      await expect(host.call('GetFeatures')).rejects.toThrow('not plugged in');
      expect(device.isPluggedIn).toBe(false);
      expect((await plugIntoHost(device).call('GetFeatures')).type).toBe('Features');
    }
  });

  it('lies once, then tells the truth', async () => {
    const device = createDevice();
    const host = plugIntoHost(device);
    const ask = async () => (await host.call('GetAddress', ADDRESS)).message.address;
    device.willUseForeignWallet();
    expect(await ask()).not.toBe(OWN);
    device.willFalsify('Address', (message) => ({ ...message, address: 'bc1qother' }));
    expect(await ask()).toBe('bc1qother');
    expect(await ask()).toBe(OWN);
    device.willNeverAnswer('Address');
    await host.send('GetAddress', ADDRESS);
    await expect(host.cable.read(AbortSignal.timeout(50))).rejects.toThrow();
  });
});

it('can be slow to begin and to answer, and is free again once its cable is pulled', async () => {
  const device = createDevice({ label: 'Old' });
  let host = plugIntoHost(device);
  const isSilent = () => expect(host.cable.read(AbortSignal.timeout(50))).rejects.toThrow();
  device.willTakeTime((moment, request) =>
    request === 'ApplySettings' ? { begin: 200, answer: 60_000, restart: 0 }[moment] : 0,
  );
  await host.send('ApplySettings', { label: 'New' });
  await isSilent();
  expect(device.asked).toEqual([]);
  expect((await host.receive()).type).toBe('ButtonRequest');
  await host.send('ButtonAck');
  await isSilent();
  expect(device.state.label).toBe('New');
  device.unplug();
  host = plugIntoHost(device);
  expect((await host.call('GetFeatures')).message.label).toBe('New');
});

it('tells the air and its phone what happens to it', async () => {
  const device = createDevice({ model: 'QF30', unitColor: 3, pin: '1234' });
  const notifications: number[][] = [];
  device.on('notification', (bytes) => notifications.push([...bytes]));
  expect(device.bond('aabbccddeeff')).toBe(false);
  device.openForPairing();
  expect([...device.advertisement]).toEqual([1, 3, 6]);
  expect(device.bond('aabbccddeeff')).toBe(true);
  device.plugIn('bluetooth');
  expect([...device.advertisement]).toEqual([4, 3, 6]);
  device.lock();
  device.disconnectPhone();
  expect([...device.advertisement]).toEqual([8, 3, 6]);
  expect(notifications).toEqual([
    [1, 2, 0],
    [1, 3, 0],
  ]);
});

it('takes a picture in pieces where the firmware is new enough', async () => {
  const device = createDevice({ model: 'QE30' });
  const host = plugIntoHost(device);
  const picture = concatBytes(Uint8Array.of(0xff, 0xd8, 0xff), utf8ToBytes('x'.repeat(9000)));
  let answer = await host.call('ApplySettings', { homescreen_length: picture.length });
  while (answer.type === 'DataChunkRequest') {
    const { data_offset, data_length } = answer.message as Record<string, number>;
    const data_chunk = bytesToHex(picture.subarray(data_offset, data_offset! + data_length!));
    answer = await host.call('DataChunkAck', { data_chunk });
  }
  expect(answer.type).toBe('Success');
  expect(device.state.homescreen).toBe(bytesToHex(picture));
});
