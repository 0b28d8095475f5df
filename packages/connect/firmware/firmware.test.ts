import {
  type FirmwareRelease,
  type FirmwareReleaseConfigFile,
  FirmwareType,
  firmwareReleaseConfigAssets,
} from '@korvel/connect-data';
import { settings } from '@korvel/settings';
import { createDeferred, hexToBytes, type VersionArray } from '@korvel/utils';
import { createDevice, createFirmwareImage, firmwareRevision } from '@velto-simulators/device';
import { type Loopback, startLoopback } from '@velto-simulators/loopback';
import { createDataHost } from '@velto-simulators/services';
import { afterAll, beforeAll, describe, expect, it, vi } from 'vitest';
import type { AcquiredDevice, Features } from '../contract/device';
import { connectSettings } from '../data/settings';
import { firmwareDirectoryStore, firmwareReleaseStore } from '../data/stores';
import { startConnect } from '../testing';
import {
  calculateFirmwareHash,
  getBinary,
  getFirmwareLocation,
  getFirmwareReleaseConfigInfo,
  getFirmwareStatus,
  getFirmwareType,
  getLocalFirmwareConfig,
  getReleaseAsset,
  getReleaseByVersion,
  getRemoteFirmwareConfig,
  parseFirmwareHeaders,
  shouldStripFwHeaders,
  stripFwHeaders,
} from '.';
import { calculateShouldOfferRelease } from './selection';

let loopback: Loopback;
const host = createDataHost();

beforeAll(async () => {
  loopback = await startLoopback();
  loopback.mount('/data', host.simulator);
  const url = `${loopback.url}/data`;
  Object.assign(settings, { dataHostUrl: url, developmentDataHostUrl: url });
  firmwareReleaseStore.init(getLocalFirmwareConfig());
});
afterAll(() => loopback.close());

const { BitcoinOnly, Universal } = FirmwareType;
const asVersion = (text: string) => text.split('.').map(Number) as VersionArray;

function createFeatures(model: string, version: string, changes: Partial<Features> = {}) {
  const [major_version, minor_version, patch_version] = asVersion(version);
  const features = { internal_model: model, device_id: 'A1', major_version, minor_version };
  return { ...features, patch_version, ...changes } as Features;
}

const NO_FIRMWARE = { bootloader_mode: true, firmware_present: false, device_id: undefined };
const CUT_OFF = { ...NO_FIRMWARE, firmware_present: true, firmware_corrupted: true };
const IN_BOOTLOADER = { bootloader_mode: true, fw_major: 1, fw_minor: 9, fw_patch: 4 };

// The wrong flavour would wipe the device when it is installed.
it.each<[string, Features['capabilities'], FirmwareType]>([
  ['everything', ['Capability_Bitcoin', 'Capability_Bitcoin_like'], Universal],
  ['bitcoin alone', ['Capability_Bitcoin'], BitcoinOnly],
  ['nothing about it, being old', [], Universal],
])('knows the flavour of a device that can do %s', (_, capabilities, type) => {
  expect(getFirmwareType(createFeatures('QB20', '2.0.7', { capabilities }))).toBe(type);
});

describe('the offered release', () => {
  it.each`
    model     | runs        | type           | mode             | release     | before       | status
    ${'QB20'} | ${'2.8.1'}  | ${Universal}   | ${{}}            | ${'2.8.9'}  | ${undefined} | ${'outdated'}
    ${'QB20'} | ${'2.8.9'}  | ${Universal}   | ${{}}            | ${'2.8.9'}  | ${undefined} | ${'valid'}
    ${'QB20'} | ${'2.8.10'} | ${Universal}   | ${{}}            | ${'2.8.9'}  | ${undefined} | ${'valid'}
    ${'QB20'} | ${'2.8.9'}  | ${BitcoinOnly} | ${{}}            | ${'2.12.0'} | ${undefined} | ${'outdated'}
    ${'QB20'} | ${'2.1.8'}  | ${Universal}   | ${{}}            | ${'2.8.9'}  | ${undefined} | ${'required'}
    ${'QB20'} | ${'2.0.7'}  | ${Universal}   | ${{}}            | ${'2.1.1'}  | ${undefined} | ${'required'}
    ${'QF30'} | ${'2.9.3'}  | ${BitcoinOnly} | ${{}}            | ${'2.12.0'} | ${undefined} | ${'outdated'}
    ${'QF30'} | ${'2.12.0'} | ${Universal}   | ${{}}            | ${'2.9.3'}  | ${undefined} | ${'valid'}
    ${'QA10'} | ${'1.9.4'}  | ${Universal}   | ${{}}            | ${'1.13.1'} | ${'1.12.0'}  | ${'outdated'}
    ${'QA10'} | ${'1.10.0'} | ${BitcoinOnly} | ${{}}            | ${'1.14.0'} | ${'1.12.0'}  | ${'required'}
    ${'QA10'} | ${'1.12.0'} | ${Universal}   | ${{}}            | ${'1.13.1'} | ${undefined} | ${'outdated'}
    ${'QA10'} | ${'1.8.0'}  | ${Universal}   | ${IN_BOOTLOADER} | ${'1.13.1'} | ${'1.12.0'}  | ${'outdated'}
    ${'QA10'} | ${'1.8.0'}  | ${Universal}   | ${NO_FIRMWARE}   | ${'1.13.1'} | ${'1.12.0'}  | ${'required'}
    ${'QE30'} | ${'2.1.6'}  | ${Universal}   | ${NO_FIRMWARE}   | ${'2.7.2'}  | ${undefined} | ${'required'}
    ${'QB20'} | ${'2.1.8'}  | ${Universal}   | ${CUT_OFF}       | ${'2.8.9'}  | ${undefined} | ${'required'}
  `('$model $runs $type: $release, $status', ({ model, runs, type, mode, ...expected }) => {
    const features = createFeatures(model, runs, mode);
    const info = getFirmwareReleaseConfigInfo(features, type);
    expect({
      release: info?.release.version.join('.'),
      before: info?.intermediary?.version.join('.'),
      status: getFirmwareStatus(features, info),
    }).toEqual(expected);
    expect(info).toMatchObject({ firmwareType: type, isBitcoinOnlyAvailable: true });
  });

  it('reaches a share of the devices, and each of them keeps its answer', () => {
    const offer = (rollout_probability: number, id: string | null) =>
      calculateShouldOfferRelease({ conditions: { rollout_probability } }, id);
    const ids = Array.from({ length: 4000 }, (_, index) => `device ${index}`);
    const share = (probability: number) => ids.filter((id) => offer(probability, id));
    expect([share(0).length, share(100).length]).toEqual([0, ids.length]);
    expect(share(25).length / ids.length).toBeCloseTo(0.25, 1);
    expect(share(25)).toEqual(share(25));
    expect(share(60)).toEqual(expect.arrayContaining(share(25)));
    expect([offer(1, null), offer(0, null)]).toEqual([true, false]);
    for (const wrong of [-1, 101]) expect(() => offer(wrong, 'A1')).toThrow('between 0 and 100');
  });
});

describe('a configuration from the data host', () => {
  const { sequence, releases } = firmwareReleaseConfigAssets;
  const entry = {
    releasePath: 'firmware/qb20/korvel-qb20-2.12.1.json',
    conditions: { rollout_probability: 100 },
    firmware_type: Universal,
  };
  const newer: Partial<FirmwareReleaseConfigFile> = {
    releases: { ...releases, QB20: { ...releases.QB20, [Universal]: entry } },
  };
  const between = asVersion('2.8.77');
  const step = {
    ...(getReleaseAsset('QB20', asVersion('2.8.9'), Universal) as FirmwareRelease),
    version: between,
    firmware_revision: firmwareRevision(between),
  };
  const path = '/firmware/config/releases.v1.json';
  const readOffer = async (channel = 'production') =>
    (await getRemoteFirmwareConfig(channel))?.releases.QB20?.universal.release.version.join('.');

  it('holds when it is signed and newer', async () => {
    host.publish(newer);
    expect(await readOffer()).toBe('2.12.1');
    host.publishNewest();
    const offered = (await getRemoteFirmwareConfig('production'))?.releases ?? {};
    expect(Object.keys(offered)).toEqual(Object.keys(releases));
    expect(offered.QE30?.universal?.release.version).toEqual([2, 12, 1]);
  });

  it.each<[string, () => unknown]>([
    ['a changed byte', () => ({ jws: host.publish(newer).jws.replace(/\.(.)/, '.f') })],
    ['the same sequence', () => host.publish({ ...newer, sequence })],
    ['an older sequence', () => host.publish({ ...newer, sequence: sequence - 1 })],
    ['another format version', () => host.publish({ ...newer, version: 2 })],
    ['algorithm "none"', () => host.publish(newer, { header: { alg: 'none' } })],
    [
      "a developer's signature",
      () => host.publish(newer, { channel: '/dev/firmware/releases/unsigned' }),
    ],
    ['no signature', () => ({ ...firmwareReleaseConfigAssets, ...newer, sequence: sequence + 1 })],
    [
      'a record that nobody serves properly',
      () =>
        host.publish({
          releases: { QB20: { ...releases.QB20, [Universal]: { ...entry, releasePath: path } } },
        }),
    ],
  ])('is left aside for %s', async (_, publish) => {
    host.answer(path, publish());
    expect(await readOffer()).toBeUndefined();
  });

  it.each([
    ['production-early-access', '/firmware/config-early-access'],
    ['test-signed', '/firmware/signed'],
    ['test-unsigned', '/dev/firmware/releases/unsigned'],
    ['test-unsigned-stable', '/dev/firmware/releases/unsigned-stable'],
  ] as const)('is signed by those who may for %s', async (name, channel) => {
    host.publish(newer, { channel });
    expect(await readOffer(name)).toBe('2.12.1');
  });

  it('needs no signature where developers try things out, but never in a build for users', async () => {
    const unsigned = { ...firmwareReleaseConfigAssets, ...newer, sequence: sequence + 1 };
    host.answer('/dev/firmware/firmware-nightly/releases.v1.json', unsigned);
    expect(await readOffer('test-unsigned-nightly')).toBe('2.12.1');
    const build = vi.spyOn(settings, 'buildKind', 'get').mockReturnValue('production');
    host.publish({ ...newer, sequence });
    expect(await readOffer('test-unsigned-nightly')).toBeUndefined();
    build.mockRestore();
  });

  it('tells a device what it is offered, and has its translation', async () => {
    host.publish(newer);
    const firmware = { version: asVersion('2.8.1'), isBitcoinOnly: false };
    const device = createDevice({ firmware });
    const { connect, attach } = await startConnect();
    expect(await attach(device)).toMatchObject({
      firmware: 'outdated',
      firmwareReleaseConfigInfo: { release: { version: [2, 12, 1] } },
      authenticityChecks: { firmwareRevision: { success: true } },
    });
    expect(await connect.changeLanguage({ language: 'cs-CZ' })).toMatchObject({ success: true });
    expect(device.state).toMatchObject({ language: 'cs-CZ', translationVersion: firmware.version });
    device.unplug();
    connect.dispose();
  });

  it('reaches a device that was met before the host had answered', async () => {
    host.publish(newer);
    loopback.delay((_, way) => (way === 'back' ? 1e6 : 0));
    const device = createDevice({
      firmware: { version: asVersion('2.8.1'), isBitcoinOnly: false },
    });
    const { connect, attach, messages } = await startConnect();
    expect(await attach(device)).toMatchObject({
      firmwareReleaseConfigInfo: { release: { version: [2, 8, 9] } },
    });
    loopback.delay();
    await vi.waitFor(() => {
      const told = messages.map(({ payload }) => payload as Partial<AcquiredDevice>);
      const offers = told.map((record) => record.firmwareReleaseConfigInfo?.release.version);
      expect(offers).toContainEqual([2, 12, 1]);
    });
    device.unplug();
    connect.dispose();
  });

  it.each([
    ['while a device is being read', newer],
    ['after a device that runs an intermediary of it', { intermediaries: { QB20: [step] } }],
  ])('may come %s', async (_, published) => {
    host.publish(published);
    await getRemoteFirmwareConfig('production');
    const { promise: isDue, resolve: answer } = createDeferred();
    loopback.mount('/late', {
      http: async (request, response) => {
        if (request.path.endsWith('.bin')) return;
        if (request.path.endsWith('releases.v1.json')) await isDue;
        await host.simulator.http?.(request, response);
      },
    });
    const { dataHostUrl } = settings;
    Object.assign(settings, { dataHostUrl: `${loopback.url}/late` });
    const isOffer = published === newer;
    const version = isOffer ? asVersion('2.8.1') : between;
    const device = createDevice({ firmware: { version, isBitcoinOnly: false } });
    device.willTakeTime((moment, request) => {
      if (moment === 'answer' && request === 'GetFeatures') setTimeout(answer, isOffer ? 50 : 1500);
      return 0;
    });
    const { connect, attach, messages } = await startConnect();
    await attach(device);
    await vi.waitFor(() => {
      const told = messages.map(({ payload }) => payload as Partial<AcquiredDevice>);
      expect(told.at(-1)).toMatchObject({
        ...(isOffer && { firmwareReleaseConfigInfo: { release: { version: [2, 12, 1] } } }),
        authenticityChecks: { firmwareRevision: { success: true } },
      });
      expect(JSON.stringify(told)).not.toContain('firmware-version-unknown');
    }, 4000);
    Object.assign(settings, { dataHostUrl });
    device.unplug();
    connect.dispose();
  });

  it('is waited for by nobody who only looks at a device with newer firmware', async () => {
    const device = createDevice({
      firmware: { version: asVersion('2.12.1'), isBitcoinOnly: false },
    });
    loopback.delay((_, way) => (way === 'back' ? 1e6 : 0));
    const { connect, attach, messages } = await startConnect();
    expect(await attach(device)).toMatchObject({ authenticityChecks: { firmwareRevision: null } });
    loopback.delay();
    await vi.waitFor(() => {
      const told = messages.map(({ payload }) => payload as Partial<AcquiredDevice>);
      const checks = told.map((record) => record.authenticityChecks?.firmwareRevision);
      expect(checks).toContainEqual({ success: true });
    });
    device.unplug();
    connect.dispose();
  });

  it('is not needed for the languages of a device that nobody has asked for anything', async () => {
    const device = createDevice({ model: 'QE30' });
    const { connect, attach, messages } = await startConnect();
    const { path } = await attach(device);
    await vi.waitFor(() => {
      const told = messages.map(({ payload }) => payload as Partial<AcquiredDevice>);
      expect(told.filter((record) => record.path === path).at(-1)).toMatchObject({
        availableTranslations: { 'cs-CZ': expect.anything() },
      });
    });
    device.unplug();
    connect.dispose();
  });

  it('is waited for once in a minute when the host says nothing', async () => {
    const { dataHostUrl } = settings;
    let asked = 0;
    loopback.mount('/silent', { http: () => new Promise(() => void asked++) });
    Object.assign(settings, { dataHostUrl: `${loopback.url}/silent` });
    // An hour ago, so that later proofs find the silence long over.
    const now = Date.now() - 3_600_000;
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'], now });
    const read = () => getReleaseByVersion('QE30', asVersion('2.12.1'), Universal);
    const first = read();
    await vi.waitFor(() => expect(asked).toBe(1));
    await vi.advanceTimersByTimeAsync(5000);
    expect([await first, await read(), asked]).toEqual([undefined, undefined, 1]);
    Object.assign(settings, { dataHostUrl });
    vi.setSystemTime(Date.now() + 60_000);
    expect(await read()).toMatchObject({ version: [2, 12, 1] });
    vi.useRealTimers();
  });

  it('is waited for by no device whose translation is that of an older firmware', async () => {
    const firmware = { version: asVersion('2.8.1'), isBitcoinOnly: false };
    const device = createDevice({ firmware, language: 'cs-CZ' });
    const { connect, attach } = await startConnect();
    const { promise: isBack, resolve: comeBack } = createDeferred();
    loopback.mount('/slow', {
      http: async (request, response) => {
        await isBack;
        await host.simulator.http?.(request, response);
      },
    });
    const { dataHostUrl } = settings;
    Object.assign(settings, { dataHostUrl: `${loopback.url}/slow` });
    await attach(device);
    expect(await connect.getFeatures()).toMatchObject({ success: true });
    comeBack();
    await vi.waitFor(async () => {
      await connect.getFeatures();
      expect(device.state.translationVersion).toEqual(firmware.version);
    });
    Object.assign(settings, { dataHostUrl });
    device.unplug();
    connect.dispose();
    // Each call took a minute as long as it waited for the host.
  }, 50_000);
});

describe('an image', () => {
  const location = {
    firmwareVersion: asVersion('2.8.9'),
    remotePath: 'remote.bin',
    deviceModel: 'QB20',
    firmwareType: Universal,
  };
  const older = { firmwareVersion: asVersion('2.8.1') };
  const intermediary = { intermediaryVersion: asVersion('2.1.0') };
  const shipped = { binFilesBaseUrl: 'file:///app/' };
  const folder = { firmwareDir: 'file:///cache/', firmwareList: ['korvel-qb20-2.8.1.bin'] };

  it.each([
    [{}, {}, 'http://data/remote.bin'],
    [shipped, {}, 'file:///app/firmware/qb20/korvel-qb20-2.8.9.bin'],
    [shipped, older, 'file:///cache/korvel-qb20-2.8.1.bin'],
    [shipped, intermediary, 'file:///app/firmware/qb20/korvel-qb20-intermediary-2.1.0.bin'],
    [{ binFilesBaseUrl: 'https://elsewhere' }, {}, 'http://data/remote.bin'],
    [{ firmwareChannel: 'test-unsigned' }, older, 'http://data/remote.bin'],
  ])('with %j and %j lies at its place', (given, changes, url) => {
    const { dataHostUrl } = settings;
    Object.assign(settings, { dataHostUrl: 'http://data' });
    connectSettings.set(given);
    firmwareDirectoryStore.set(folder);
    const { baseUrl, path } = getFirmwareLocation({ ...location, ...changes });
    expect(`${baseUrl.replace(/\/$/, '')}/${path}`).toBe(url);
    connectSettings.set({});
    firmwareDirectoryStore.set({ firmwareDir: '', firmwareList: [] });
    Object.assign(settings, { dataHostUrl });
  });

  const image = createFirmwareImage({ model: 'QA10', version: [1, 10, 0] });

  it('tells its version behind each kind of header', async () => {
    const plain = stripFwHeaders(image);
    expect(image.length - plain.length).toBe(256);
    expect(stripFwHeaders(plain)).toBe(plain);
    const withVendor = createFirmwareImage({ model: 'QB20', version: [2, 8, 9] });
    expect(stripFwHeaders(withVendor)).toBe(withVendor);
    expect([image, plain, withVendor].map((bytes) => parseFirmwareHeaders(bytes).version)).toEqual([
      [1, 10, 0],
      [1, 10, 0],
      [2, 8, 9],
    ]);
    const wrong = image.slice();
    wrong.fill(0, 256, 260);
    expect(() => parseFirmwareHeaders(wrong)).toThrow('unexpected header KRVR');
    expect(stripFwHeaders(wrong)).toBe(wrong);
  });

  it.each([
    ['QA10', '1.7.3', false],
    ['QA10', '1.8.0', true],
    ['QA10', '1.10.0', true],
    ['QB20', '2.8.9', false],
  ])('for a %s that runs %s is stripped: %s', (model, version, isStripped) =>
    expect(shouldStripFwHeaders(createFeatures(model, version))).toBe(isStripped),
  );

  it('is refused when the host answers something else', async () => {
    const baseUrl = `${loopback.url}/data`;
    await expect(getBinary({ baseUrl, path: 'none.bin' })).rejects.toThrow(
      `404 while fetching ${baseUrl}/none.bin`,
    );
    host.answer('/small.bin', new Uint8Array(199));
    await expect(getBinary({ baseUrl: `${baseUrl}/`, path: 'small.bin' })).rejects.toMatchObject({
      code: 'Runtime',
      message: 'Firmware binary is too small',
    });
    // The next attempt gets what the host serves by then.
    host.answer('/page.bin', new Uint8Array(300));
    await expect(getBinary({ baseUrl, path: 'page.bin' })).rejects.toThrow('unexpected header');
    host.answer('/page.bin', image);
    expect(await getBinary({ baseUrl, path: 'page.bin' })).toMatchObject({
      binaryVersion: [1, 10, 0],
    });
    host.answer('/endless.bin', new Uint8Array(2 ** 23));
    await expect(getBinary({ baseUrl, path: 'endless.bin' })).rejects.toThrow('too much');
    expect(await getReleaseByVersion('QB20', [2, 12, 1], Universal)).toMatchObject({
      version: [2, 12, 1],
    });
    expect(await getReleaseByVersion('QB20', [2, 9, 5], Universal)).toBeUndefined();
  });

  it('hashes with the free space behind it', async () => {
    const fw = Uint8Array.from({ length: 200 }, (_, index) => index);
    const hash = async (internal_model: string, firmwareVersion?: VersionArray, key?: Uint8Array) =>
      calculateFirmwareHash({ internal_model, firmwareVersion, fw, key });
    expect(await hash('QA10')).toEqual({
      hash: 'b519b057e1b332d29ff257823dfd77a99ab080527a66b43d10ce33b87a895a24',
      challenge: '',
    });
    expect(await hash('QF30', [2, 9, 3])).toMatchObject({
      hash: '91e9478e6342f587be1688091c1ebbb13d66c44bb7cb062dace729791cd0265b',
    });
    const keyed = await hash('QA10', undefined, hexToBytes('0102'));
    expect(keyed).toEqual({ hash: expect.not.stringMatching(/^b519/), challenge: '0102' });
    const tooLong = new Uint8Array(0xf0001);
    const tooBig = calculateFirmwareHash({ internal_model: 'QA10', fw: tooLong });
    await expect(tooBig).rejects.toThrow('Firmware too big');
  });
});
