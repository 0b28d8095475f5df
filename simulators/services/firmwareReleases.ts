// The release records that the maker would give us, for images that a simulated device accepts. They
// are kept in `packages/connect-data/firmware`; after a change here write them again:
//
//   npx tsx simulators/services/writeFirmwareReleases.ts
import {
  type FirmwareAssets,
  type FirmwareRelease,
  type FirmwareReleaseConfigFile,
  FirmwareType,
} from '@korvel/connect-data';
import {
  bytesToHex,
  isEqual,
  isNewerOrEqual,
  parseVersion,
  type VersionArray,
} from '@korvel/utils';
import { sha256 } from '@noble/hashes/sha2.js';
import {
  bootloaderHash,
  createFirmwareImage,
  firmwareRevision,
  MODELS,
  type Model,
} from '@velto-simulators/device';

const FOUR = ['cs-CZ', 'de-DE', 'es-ES', 'fr-FR'];
const FIVE = [...FOUR, 'pt-BR'];
const SIX = [...FOUR, 'it-IT', 'pt-BR'];

type Step = [
  from: string,
  minBootloader: string,
  minFirmware: string,
  bootloader?: string,
  locales?: string[],
];

/** What holds from a version on, up to the next step. */
const STEPS: Record<Model, Step[]> = {
  QA10: [
    ['1.3.6', '1.0.0', '1.0.0'],
    ['1.6.1', '1.0.0', '1.0.0', '1.4.0'],
    ['1.6.2', '1.0.0', '1.0.0', '1.5.0'],
    ['1.6.3', '1.0.0', '1.0.0', '1.5.1'],
    ['1.7.1', '1.5.0', '1.6.2', '1.6.0'],
    ['1.7.3', '1.5.0', '1.6.2', '1.6.1'],
    ['1.8.0', '1.5.0', '1.6.2', '1.8.0'],
    ['1.10.0', '1.5.0', '1.6.2', '1.10.0'],
    ['1.11.1', '1.5.0', '1.6.2', '1.11.0'],
    ['1.12.1', '1.12.0', '1.12.0', '1.12.1'],
  ],
  QB20: [
    ['2.0.5', '2.0.0', '2.0.5', '2.0.0'],
    ['2.0.10', '2.0.0', '2.0.5', '2.0.2'],
    ['2.1.0', '2.0.0', '2.0.5', '2.0.3'],
    ['2.1.1', '2.0.0', '2.0.5'],
    ['2.1.4', '2.0.0', '2.0.8'],
    ['2.6.0', '2.0.0', '2.0.8', '2.1.0'],
    ['2.6.3', '2.0.0', '2.0.8', '2.1.4'],
    ['2.7.0', '2.0.0', '2.0.8', '2.1.4', FOUR],
    ['2.8.1', '2.0.0', '2.0.8', '2.1.6', SIX],
    ['2.8.7', '2.0.0', '2.0.8', '2.1.8', SIX],
    ['2.9.1', '2.0.0', '2.0.8', '2.1.8', FIVE],
    ['2.12.0', '2.0.0', '2.0.8', '2.1.16', FIVE],
  ],
  QC20: [
    ['2.6.3', '2.1.1', '2.6.1', '2.1.4'],
    ['2.7.0', '2.1.1', '2.6.1', '2.1.4', FOUR],
    ['2.8.0', '2.1.1', '2.6.1', '2.1.4', SIX],
    ['2.8.7', '2.1.1', '2.6.1', '2.1.8', SIX],
    ['2.9.1', '2.1.1', '2.6.1', '2.1.8', FIVE],
    ['2.12.0', '2.1.1', '2.6.1', '2.1.16', FIVE],
  ],
  QD31: [
    ['2.8.3', '2.1.7', '2.8.3', '2.1.8', SIX],
    ['2.8.10', '2.1.7', '2.8.3', '2.1.10', SIX],
    ['2.9.1', '2.1.7', '2.8.3', '2.1.10', FIVE],
    ['2.12.0', '2.1.7', '2.8.3', '2.1.16', FIVE],
  ],
  QE30: [
    ['2.7.2', '2.1.6', '2.7.2', '2.1.6', FOUR],
    ['2.12.0', '2.1.6', '2.7.2', '2.1.16', FIVE],
  ],
  QF30: [
    ['2.9.3', '2.1.13', '2.9.3', '2.1.14', FIVE],
    ['2.12.0', '2.1.13', '2.9.3', '2.1.17', FIVE],
  ],
};

type Versions = { universal: string; bitcoinonly: string };

/** A star marks a mandatory update. */
const VERSIONS: Record<Model, Versions> = {
  QA10: {
    universal: `1.3.6 1.4.0 1.4.1 1.4.2 1.5.0 1.5.1 1.5.2* 1.6.0 1.6.1* 1.6.2 1.6.3 1.7.1 1.7.2 1.7.3
      1.8.0 1.8.1* 1.8.2 1.8.3 1.9.0* 1.9.1 1.9.2 1.9.3 1.9.4 1.10.0 1.10.1 1.10.2 1.10.3 1.10.4
      1.10.5 1.11.1 1.11.2 1.13.0 1.13.1`,
    bitcoinonly: `1.8.3 1.9.0* 1.9.1 1.9.2 1.9.3 1.9.4 1.10.0 1.10.1 1.10.2 1.10.3 1.10.4 1.10.5
      1.11.1 1.11.2 1.12.1* 1.13.0 1.13.1 1.14.0`,
  },
  QB20: {
    universal: `2.0.5* 2.0.6 2.0.7 2.0.8 2.0.9 2.0.10 2.1.0* 2.1.1 2.1.4 2.1.5 2.1.6 2.1.7 2.1.8
      2.3.0* 2.3.1 2.3.2 2.3.4 2.3.5 2.3.6 2.4.0 2.4.1 2.4.2 2.4.3 2.5.2 2.6.0 2.6.3 2.6.4 2.7.2
      2.8.1 2.8.8 2.8.9`,
    bitcoinonly: `2.1.5 2.1.6 2.1.7 2.1.8 2.3.0* 2.3.1 2.3.2 2.3.3 2.3.4 2.3.5 2.3.6 2.4.0 2.4.1
      2.4.2 2.4.3 2.5.1 2.5.2 2.5.3* 2.6.0 2.6.3 2.6.4 2.7.0 2.7.2 2.8.1 2.8.7 2.8.8 2.8.9 2.9.1
      2.12.0`,
  },
  QC20: {
    universal: '2.6.3 2.6.4 2.7.2 2.8.0 2.8.9',
    bitcoinonly: '2.6.3 2.6.4 2.7.0 2.7.2 2.8.0 2.8.7 2.8.9 2.8.10 2.9.1 2.12.0',
  },
  QD31: { universal: '2.8.3 2.8.9', bitcoinonly: '2.8.3 2.8.7 2.8.9 2.8.10 2.9.1 2.12.0' },
  QE30: { universal: '2.7.2', bitcoinonly: '2.7.2 2.12.0' },
  QF30: { universal: '2.9.3', bitcoinonly: '2.9.3 2.12.0' },
};

type Folder = keyof Versions;

const MODEL_NAMES = Object.keys(VERSIONS) as Model[];
const toVersion = (text: string) => parseVersion(text) as VersionArray;
const getVersions = (model: Model, folder: Folder) => VERSIONS[model][folder].split(/\s+/);

/** Also what simulated devices come with, which is newer than this app knows. */
export const hasRelease = (model: Model, version: VersionArray, folder: Folder): boolean =>
  (folder === 'universal' && isEqual(version, MODELS[model].firmware)) ||
  getVersions(model, folder).some((known) => isEqual(toVersion(known), version));

export function createRelease(model: Model, versionText: string, folder: Folder): FirmwareRelease {
  const version = toVersion(versionText);
  const step = STEPS[model].filter(([from]) => isNewerOrEqual(version, from)).at(-1);
  if (!step) throw new Error(`${model} never had firmware ${versionText}`);
  const [, minBootloader, minFirmware, bootloader, locales = []] = step;
  const name = model.toLowerCase();
  const text = version.join('.');
  const isBitcoinOnly = folder === 'bitcoinonly';
  const hasNews = !(text === '2.12.0' && ['QB20', 'QC20', 'QD31'].includes(model));
  return {
    required: versionText.endsWith('*'),
    version,
    min_bootloader_version: toVersion(minBootloader),
    min_firmware_version: toVersion(minFirmware),
    ...(bootloader && { bootloader_version: toVersion(bootloader) }),
    firmware_revision: firmwareRevision(version),
    ...(bootloader &&
      model === 'QA10' &&
      isNewerOrEqual(version, '1.8.0') && {
        bootloader_hash: bootloaderHash(toVersion(bootloader)),
      }),
    translations: Object.fromEntries(
      locales.map((locale) => [
        locale,
        `firmware/translations/${name}/translation-${model}-${locale}-${text}.bin`,
      ]),
    ),
    url: `firmware/${name}/korvel-${name}-${text}${isBitcoinOnly ? '-bitcoinonly' : ''}.bin`,
    fingerprint: bytesToHex(sha256(createFirmwareImage({ model, version, isBitcoinOnly }))),
    changelog: hasNews ? `* Simulated firmware ${text}` : '',
  };
}

const createReleases = (model: Model, folder: Folder) =>
  Object.fromEntries(
    getVersions(model, folder).map((text) => {
      const release = createRelease(model, text, folder);
      return [release.version.join('.'), release];
    }),
  );

export const createFirmwareAssets = (): FirmwareAssets =>
  Object.fromEntries(
    MODEL_NAMES.map((model) => [
      model.toLowerCase(),
      {
        universal: createReleases(model, 'universal'),
        bitcoinonly: createReleases(model, 'bitcoinonly'),
      },
    ]),
  );

/** For first-generation devices whose bootloader takes none of the newer releases. */
function createIntermediary(): FirmwareRelease {
  const version = toVersion('1.12.0');
  const image = createFirmwareImage({ model: 'QA10', version, isIntermediary: true });
  return {
    ...createRelease('QA10', '1.12.0', 'universal'),
    min_bootloader_version: version,
    min_firmware_version: version,
    bootloader_version: version,
    bootloader_hash: bootloaderHash(version),
    url: 'firmware/qa10/korvel-qa10-intermediary-1.12.0.bin',
    fingerprint: bytesToHex(sha256(image)),
  };
}

/** Offers every device the newest release of its kind. */
export function createReleaseConfig(): FirmwareReleaseConfigFile {
  const createEntry = (model: Model, folder: Folder, firmware_type: FirmwareType) => {
    const newest = getVersions(model, folder).at(-1);
    const flavour = folder === 'bitcoinonly' ? '-bitcoinonly' : '';
    const name = model.toLowerCase();
    return {
      releasePath: `firmware/${name}/korvel-${name}-${newest}${flavour}.json`,
      conditions: { rollout_probability: 100 },
      firmware_type,
    };
  };
  return {
    version: 1,
    sequence: 1,
    releases: Object.fromEntries(
      MODEL_NAMES.map((model) => [
        model,
        {
          [FirmwareType.BitcoinOnly]: createEntry(model, 'bitcoinonly', FirmwareType.BitcoinOnly),
          [FirmwareType.Universal]: createEntry(model, 'universal', FirmwareType.Universal),
        },
      ]),
    ),
    intermediaries: { QA10: [createIntermediary()] },
  };
}
