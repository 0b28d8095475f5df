import {
  FirmwareRelease,
  type FirmwareReleaseConfig,
  type FirmwareReleaseConfigFile,
  type FirmwareReleaseFileEntry,
  FirmwareType,
  firmwareAssets,
  firmwareReleaseConfigAssets,
} from '@korvel/connect-data';
import { Assert } from '@korvel/schema-utils';
import { isEqual, parseVersion, type VersionArray } from '@korvel/utils';
import { connectSettings } from '../data/settings';
import { firmwareDirectoryStore, firmwareReleaseStore } from '../data/stores';
import {
  getOnlineFirmwareBaseUrl,
  isFirmwareCacheUsedForSelectedSource,
  isProductionFirmwareChannel,
} from './channels';
import { HttpRequestError, HttpSilenceError, httpRequest, requestInTime } from './http';
import { buildLocalReleaseName } from './names';
import { fetchFirmwareReleaseConfig } from './remoteConfig';

type FindRelease = (
  model: string,
  version: VersionArray,
  type: FirmwareType,
) => Promise<FirmwareRelease | undefined>;

const getChannel = () => connectSettings.get('firmwareChannel');

// What came with the app

/** All records of one model and flavour. */
export function getReleaseAssets(model: string, type: FirmwareType): FirmwareRelease[] {
  const folder = type === FirmwareType.BitcoinOnly ? 'bitcoinonly' : 'universal';
  return Object.values(firmwareAssets[model.toLowerCase()]?.[folder] ?? {});
}

export const getReleaseAsset = (
  model: string,
  version: VersionArray,
  type: FirmwareType,
): FirmwareRelease | undefined =>
  getReleaseAssets(model, type).find((release) => isEqual(release.version, version));

/** The version that a configuration names for a model and flavour, in the path of its record. */
export function getBundledVersion(model: string, type: FirmwareType): VersionArray | undefined {
  const entry = firmwareReleaseConfigAssets.releases[model]?.[type];
  if (!entry) return undefined;
  const version = parseVersion(/\d+\.\d+\.\d+/.exec(entry.releasePath)?.[0] ?? '');
  if (!version) throw new Error('Fimrware bundled version was not found.');
  return version;
}

export function getBundledRelease(model: string, type: FirmwareType): FirmwareRelease | undefined {
  const version = getBundledVersion(model, type);
  return version && getReleaseAsset(model, version, type);
}

// The configuration: which release each model is to run

type Entries = Record<FirmwareType, FirmwareReleaseFileEntry>;
const TYPES = [FirmwareType.BitcoinOnly, FirmwareType.Universal];

/** A model counts only when both its flavours have a release. */
const getCompleteEntries = ({ releases }: Pick<FirmwareReleaseConfigFile, 'releases'>) =>
  Object.entries(releases).filter(([, entries]) =>
    TYPES.every((type) => entries[type]?.releasePath),
  ) as [model: string, Entries][];

type Resolved = [model: string, entries: Entries, releases: (FirmwareRelease | undefined)[]];

const joinReleases = (resolved: Resolved[]): FirmwareReleaseConfig['releases'] =>
  Object.fromEntries(
    resolved.flatMap(([model, entries, [bitcoinOnly, universal]]) =>
      bitcoinOnly && universal
        ? [
            [
              model,
              {
                [FirmwareType.BitcoinOnly]: {
                  ...entries[FirmwareType.BitcoinOnly],
                  release: bitcoinOnly,
                },
                [FirmwareType.Universal]: {
                  ...entries[FirmwareType.Universal],
                  release: universal,
                },
              },
            ],
          ]
        : [],
    ),
  );

export function getLocalFirmwareConfig(): FirmwareReleaseConfig {
  const resolved = getCompleteEntries(firmwareReleaseConfigAssets).map(
    ([model, entries]): Resolved => [
      model,
      entries,
      TYPES.map((type) => getBundledRelease(model, type)),
    ],
  );
  const { intermediaries } = firmwareReleaseConfigAssets;
  return { releases: joinReleases(resolved), intermediaries };
}

export async function createRemoteFirmwareConfig(
  releases: FirmwareReleaseConfigFile['releases'],
  channel = getChannel(),
): Promise<FirmwareReleaseConfig['releases']> {
  const resolved = getCompleteEntries({ releases }).map(
    async ([model, entries]): Promise<Resolved> => [
      model,
      entries,
      await Promise.all(
        TYPES.map((type) => getOnlineReleaseByPath(entries[type].releasePath, channel)),
      ),
    ],
  );
  return joinReleases(await Promise.all(resolved));
}

/** A newer configuration than the one that came with the app, or null. */
export async function getRemoteFirmwareConfig(
  channel: string,
): Promise<FirmwareReleaseConfig | null> {
  const file = await fetchFirmwareReleaseConfig(channel);
  if (!file || !(file.sequence > firmwareReleaseConfigAssets.sequence)) return null;
  try {
    const releases = await createRemoteFirmwareConfig(file.releases, channel);
    return { releases, intermediaries: file.intermediaries ?? {} };
  } catch {
    return null;
  }
}

// One release

/** Every call on a device asks for the release of its firmware, and would wait for a silent host anew. */
const PAUSE_AFTER_SILENCE = 30_000;
let lastSilence = Number.NEGATIVE_INFINITY;

/** Fails when the data host cannot be asked; nothing means that it has no such release. */
async function getOnlineReleaseByPath(
  path: string,
  channel = getChannel(),
): Promise<FirmwareRelease | undefined> {
  if (Math.abs(Date.now() - lastSilence) < PAUSE_AFTER_SILENCE)
    throw new HttpSilenceError('The data host was silent just now');
  try {
    const url = `${getOnlineFirmwareBaseUrl(channel).BASE_URL}/${path}`;
    const release = await requestInTime((signal) => httpRequest(url, 'json', { signal }));
    Assert(FirmwareRelease, release);
    return release;
  } catch (error) {
    if (error instanceof HttpRequestError && error.response.status === 404) return undefined;
    if (error instanceof HttpSilenceError) lastSilence = Date.now();
    throw error;
  }
}

const getOnlineReleaseByVersion: FindRelease = async (model, version, type) => {
  const folder = `${getOnlineFirmwareBaseUrl(getChannel()).MIDDLE_PATH}/${model.toLowerCase()}`;
  const release = await getOnlineReleaseByPath(
    `${folder}/${buildLocalReleaseName(type, model, version)}`,
  );
  return release && isEqual(release.version, version) ? release : undefined;
};

/** From the configuration, or from the folder with firmware on this machine. */
const getReleaseNearby: FindRelease = async (model, version, type) => {
  const offered = firmwareReleaseStore.getReleases(model, type)?.release;
  if (offered && isEqual(offered.version, version)) return offered;
  const name = buildLocalReleaseName(type, model, version);
  const { firmwareDir, firmwareList } = firmwareDirectoryStore.get();
  if (!isFirmwareCacheUsedForSelectedSource(getChannel()) || !firmwareList.includes(name))
    return undefined;
  return (await httpRequest(firmwareDir + name, 'json')) as FirmwareRelease;
};

export const getReleaseByVersion: FindRelease = async (model, version, type) => {
  const isProduction = isProductionFirmwareChannel(getChannel());
  return (
    (await getReleaseNearby(model, version, type)) ??
    (isProduction ? getReleaseAsset(model, version, type) : undefined) ??
    (await getOnlineReleaseByVersion(model, version, type).catch(() => undefined))
  );
};

/**
 * For a firmware that this build was not shipped with: what the maker says of it. Fails when nobody can
 * be asked, so that this is not taken for a firmware that nobody released.
 */
export const getPublishedRelease: FindRelease = async (model, version, type) => {
  const findKnown = async () =>
    (await getReleaseNearby(model, version, type)) ??
    firmwareReleaseStore.getIntermediary(model)?.find((known) => isEqual(known.version, version));
  const release = (await findKnown()) ?? (await getOnlineReleaseByVersion(model, version, type));
  if (release) return release;
  // Of an intermediary only the configuration tells, and the newest one may still be on its way.
  await firmwareReleaseStore.waitUntilRefreshed();
  return findKnown();
};
