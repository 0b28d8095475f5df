import { FirmwareType } from '@korvel/connect-data';
import type { VersionArray } from '@korvel/utils';

// One name for a file, wherever it lies: at the data host, beside the app, or in a folder of its own.

const buildName = (type: FirmwareType, model: string, version: VersionArray) =>
  `korvel-${model.toLowerCase()}-${version.join('.')}${type === FirmwareType.BitcoinOnly ? '-bitcoinonly' : ''}`;

export const buildLocalReleaseName = (
  type: FirmwareType,
  model: string,
  version: VersionArray,
): string => `${buildName(type, model, version)}.json`;

export const buildLocalFirmwareFileName = (
  type: FirmwareType,
  model: string,
  version: VersionArray,
): string => `${buildName(type, model, version)}.bin`;

export const buildIntermediaryFirmwareFileName = (model: string, version: VersionArray): string =>
  `korvel-${model.toLowerCase()}-intermediary-${version.join('.')}.bin`;
