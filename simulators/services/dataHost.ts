import {
  type FirmwareRelease,
  type FirmwareReleaseConfigFile,
  firmwareReleaseConfigAssets,
} from '@korvel/connect-data';
import { parseVersion } from '@korvel/utils';
import {
  createFirmwareImage,
  createTranslation,
  MODELS,
  type Model,
} from '@velto-simulators/device';
import type { Simulator } from '@velto-simulators/loopback';
import { createRelease, hasRelease } from './firmwareReleases';
import { type Signer, signText } from './signing';

/** Where each channel has its configuration, and who signs it. */
const CHANNELS = {
  '/firmware/config': 'firmware',
  '/firmware/config-early-access': 'firmware',
  '/firmware/signed': 'firmware',
  '/dev/firmware/releases/unsigned': 'developmentFirmware',
  '/dev/firmware/releases/unsigned-stable': 'developmentFirmware',
  '/dev/firmware/firmware-nightly': 'developmentFirmware',
} satisfies Record<string, Signer>;

type ChannelPath = keyof typeof CHANNELS;

const isModel = (name: string): name is Model => Object.hasOwn(MODELS, name);

/** Kept, since the fingerprint of an image takes a tenth of a second. */
const releases = new Map<string, FirmwareRelease>();

/** An image, or what is written of it. */
function readFirmware(file: string): Uint8Array | object | undefined {
  const [, name = '', step, text = '', kind, ending] =
    /^korvel-(\w+)-(intermediary-)?([\d.]+)(-bitcoinonly)?\.(bin|json)$/.exec(file) ?? [];
  const model = name.toUpperCase();
  const version = parseVersion(text);
  if (!isModel(model) || !version) return undefined;
  const isIntermediary = step !== undefined;
  const folder = kind ? 'bitcoinonly' : 'universal';
  if (!isIntermediary && !hasRelease(model, version, folder)) return undefined;
  if (ending === 'bin')
    return createFirmwareImage({
      model,
      version,
      isBitcoinOnly: kind !== undefined,
      isIntermediary,
    });
  const release = releases.get(file) ?? createRelease(model, text, folder);
  releases.set(file, release);
  return release;
}

function readTranslation(file: string): Uint8Array | undefined {
  const [, locale] = /^translation-\w+-([a-z]{2}-[A-Z]{2})-[\d.]+\.bin$/.exec(file) ?? [];
  return locale ? createTranslation(locale) : undefined;
}

const listNewest = (): FirmwareReleaseConfigFile['releases'] =>
  Object.fromEntries(
    Object.entries(firmwareReleaseConfigAssets.releases).map(([model, releases]) => {
      const { universal } = releases;
      const newest = isModel(model) && MODELS[model].firmware.join('.');
      if (!universal || !newest) return [model, releases];
      const releasePath = universal.releasePath.replace(/\d+\.\d+\.\d+/, newest);
      return [model, { ...releases, universal: { ...universal, releasePath } }];
    }),
  );

/**
 * The maker's host of firmware: which releases there are, their images and translations. Mount it at
 * "/services/data" and "/services/development-data"; `publish` puts out a newer configuration.
 */
export function createDataHost() {
  /** The paths that were asked for. */
  const requests: string[] = [];
  const answers = new Map<string, unknown>();

  const sign = (config: object, signer: Signer, header?: object) => ({
    jws: signText(JSON.stringify(config), header, signer),
  });
  for (const [path, signer] of Object.entries(CHANNELS))
    answers.set(`${path}/releases.v1.json`, sign(firmwareReleaseConfigAssets, signer));

  const simulator: Simulator = {
    http({ path }, response) {
      requests.push(path);
      const file = path.slice(path.lastIndexOf('/') + 1);
      const found = answers.get(path) ?? readFirmware(file) ?? readTranslation(file);
      response.setHeader('access-control-allow-origin', '*');
      response.statusCode = found ? 200 : 404;
      response.end(found instanceof Uint8Array ? found : JSON.stringify(found));
    },
  };

  /** Puts out a newer configuration. */
  const publish = (
    config: Partial<FirmwareReleaseConfigFile>,
    { channel = '/firmware/config', header }: { channel?: ChannelPath; header?: object } = {},
  ) => {
    const sequence = firmwareReleaseConfigAssets.sequence + 1;
    const whole = { ...firmwareReleaseConfigAssets, sequence, ...config };
    const body = sign(whole, CHANNELS[channel], header);
    answers.set(`${channel}/releases.v1.json`, body);
    return body;
  };

  return {
    simulator,
    requests,
    /** Answers what is given here, whatever it is. */
    answer: (path: string, body: unknown) => void answers.set(path, body),
    publish,
    /** Offers every device the firmware that simulated ones come with, which is newer than this app knows. */
    publishNewest: () => publish({ releases: listNewest() }),
  };
}
