export type VersionArray = [major: number, minor: number, patch: number];
export type Version = string | readonly number[];

const numbers = (version: Version): readonly number[] =>
  typeof version === 'string'
    ? version.split('.').map((part) => Number.parseInt(part, 10) || 0)
    : version;

function compare(a: Version, b: Version): number {
  const [left, right] = [numbers(a), numbers(b)];
  for (const index of [0, 1, 2]) {
    const difference = (left[index] ?? 0) - (right[index] ?? 0);
    if (difference) return difference;
  }
  return 0;
}

export const isNewer = (a: Version, b: Version): boolean => compare(a, b) > 0;
export const isNewerOrEqual = (a: Version, b: Version): boolean => compare(a, b) >= 0;
export const isEqual = (a: Version, b: Version): boolean => compare(a, b) === 0;

/** "2.8.1" as three numbers, or nothing when the text is no version. */
export function parseVersion(text: string): VersionArray | undefined {
  const match = /^(\d+)\.(\d+)\.(\d+)/.exec(text);
  return match ? [Number(match[1]), Number(match[2]), Number(match[3])] : undefined;
}

type DeviceVersions = {
  major_version: number;
  minor_version: number;
  patch_version: number;
  bootloader_mode?: boolean | null;
  fw_major?: number | null;
  fw_minor?: number | null;
  fw_patch?: number | null;
};

/** A device in bootloader mode tells its bootloader in the main numbers, and its firmware in `fw_…`. */
export function getFirmwareVersionArray(device: {
  features?: DeviceVersions | null;
}): VersionArray | null {
  const { features } = device;
  if (!features) return null;
  if (!features.bootloader_mode)
    return [features.major_version, features.minor_version, features.patch_version];
  const { fw_major, fw_minor, fw_patch } = features;
  return typeof fw_major === 'number' &&
    typeof fw_minor === 'number' &&
    typeof fw_patch === 'number'
    ? [fw_major, fw_minor, fw_patch]
    : null;
}

export const getFirmwareOrBootloaderVersionArray = (features: DeviceVersions): VersionArray => [
  features.major_version,
  features.minor_version,
  features.patch_version,
];

export const versionUtils = {
  isNewer,
  isNewerOrEqual,
  isEqual,
  getFirmwareVersionArray,
  getFirmwareOrBootloaderVersionArray,
};
