import type {
  FirmwareRelease,
  FirmwareReleaseConfig,
  FirmwareReleaseConfigInfo,
  FirmwareStatus,
  FirmwareType,
} from '@korvel/connect-data';
import type { VersionArray } from '@korvel/utils';
import type { Features } from '../device/features';

// No release is known yet: these answer what they answer for a build that nobody released.

export const isProductionFirmwareChannel = (channel: string | undefined): boolean =>
  (channel ?? 'production') === 'production';

export const getLocalFirmwareConfig = (): FirmwareReleaseConfig => ({
  releases: {},
  intermediaries: {},
});

export const getRemoteFirmwareConfig = async (
  _channel: string,
): Promise<FirmwareReleaseConfig | null> => null;

export const getReleaseAsset = (
  _model: string,
  _version: VersionArray,
  _type: FirmwareType,
): FirmwareRelease | undefined => undefined;

export const getReleaseByVersion = async (
  _model: string,
  _version: VersionArray,
  _type: FirmwareType,
): Promise<FirmwareRelease | undefined> => undefined;

export const getFirmwareReleaseConfigInfo = (
  _features: Features,
  _type: FirmwareType | undefined,
): FirmwareReleaseConfigInfo | undefined => undefined;

export const getFirmwareStatus = (
  _features: Features,
  info: FirmwareReleaseConfigInfo | undefined,
): FirmwareStatus => {
  if (info?.isRequired) return 'required';
  return info?.isNewer ? 'outdated' : 'valid';
};

/** The translation at a path of a release's `translations`. */
export const getLanguage = async (_path: string): Promise<Uint8Array | ArrayBuffer | undefined> =>
  undefined;
