import { type Static, Type } from '@korvel/schema-utils';

export const FirmwareType = { BitcoinOnly: 'bitcoin-only', Universal: 'universal' } as const;
export type FirmwareType = (typeof FirmwareType)[keyof typeof FirmwareType];

const Version = Type.Tuple([Type.Number(), Type.Number(), Type.Number()]);

/** One firmware build of one device model. */
export const FirmwareRelease = Type.Object({
  /** A mandatory update. */
  required: Type.Boolean(),
  version: Version,
  min_bootloader_version: Version,
  min_firmware_version: Version,
  /** Of the bootloader that comes with the build. */
  bootloader_version: Type.Optional(Version),
  /** The commit that the build was made from. */
  firmware_revision: Type.String(),
  bootloader_hash: Type.Optional(Type.String()),
  /** Paths of the translations, by locale. */
  translations: Type.Record(Type.String(), Type.String()),
  url: Type.String(),
  fingerprint: Type.String(),
  changelog: Type.String(),
});
export type FirmwareRelease = Static<typeof FirmwareRelease>;

/** By model in lower case, then by flavour: "universal" or "bitcoinonly". */
export type FirmwareAssets = Record<string, Record<string, Record<string, FirmwareRelease>>>;

export type FirmwareReleaseConditions = {
  /** Percent of the devices that are offered the release. */
  rollout_probability: number;
  [condition: string]: unknown;
};

export type FirmwareReleaseFileEntry = {
  releasePath: string;
  conditions: FirmwareReleaseConditions;
  firmware_type: FirmwareType;
};

/** The release configuration as it is shipped with the app, and signed for those it reaches later. */
export type FirmwareReleaseConfigFile = {
  version: number;
  sequence: number;
  releases: Record<string, Partial<Record<FirmwareType, FirmwareReleaseFileEntry>>>;
  intermediaries: Record<string, FirmwareRelease[]>;
};

export type FirmwareReleaseEntry = FirmwareReleaseFileEntry & { release: FirmwareRelease };

export type FirmwareReleaseConfig = {
  releases: Record<string, Record<FirmwareType, FirmwareReleaseEntry>>;
  intermediaries: Record<string, FirmwareRelease[]>;
};

/** What one device is offered. */
export type FirmwareReleaseConfigInfo = {
  firmwareType: FirmwareType;
  isBitcoinOnlyAvailable: boolean;
  releaseConditions: FirmwareReleaseConditions & { shouldBeOffered: boolean };
  translations: FirmwareRelease['translations'];
  release: FirmwareRelease;
  /** To be installed first. */
  intermediary?: FirmwareRelease;
  isNewer: boolean;
  isRequired: boolean;
};

export type FirmwareStatus = 'valid' | 'outdated' | 'required';
