import type { VersionArray } from '@korvel/utils';

export const FirmwareType = { BitcoinOnly: 'bitcoin-only', Universal: 'universal' } as const;
export type FirmwareType = (typeof FirmwareType)[keyof typeof FirmwareType];

/** One firmware build of one device model. */
export type FirmwareRelease = {
  /** A mandatory update. */
  required: boolean;
  version: VersionArray;
  min_bootloader_version: VersionArray;
  min_firmware_version: VersionArray;
  bootloader_version?: VersionArray;
  /** The commit that the build was made from. */
  firmware_revision: string;
  bootloader_hash?: string;
  /** Paths of the translations, by locale. */
  translations: Record<string, string>;
  url: string;
  fingerprint: string;
  changelog: string;
};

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
