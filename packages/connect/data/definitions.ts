import { settings } from '@korvel/settings';
import { isNewerOrEqual, type VersionArray } from '@korvel/utils';

export const DEFINITIONS_CHANNELS = ['production', 'signed', 'development', 'local'] as const;
export type DefinitionsVersion = 1 | 2;

const FIRST_FIRMWARE_OF_FORMAT_2: Record<number, string> = { 1: '1.14.2', 2: '2.13.0' };

export function getDefinitionsVersionForFirmware(
  version?: VersionArray | null,
): DefinitionsVersion {
  const first = version && FIRST_FIRMWARE_OF_FORMAT_2[version[0]];
  return first && isNewerOrEqual(version, first) ? 2 : 1;
}

export const getProductionDefinitionsUrl = (version: number): string =>
  `${settings.dataHostUrl}/firmware/definitions${version === 1 ? '' : `/v${version}`}`;

export const getDevelopmentDefinitionsUrl = (version: number, isSigned = false): string =>
  `${settings.developmentDataHostUrl}/${isSigned ? 'signed' : 'unsigned'}/v${version}/definitions`;

export function getEthereumDefinitionsBaseUrl(
  version: number,
  channel: string = 'production',
): string {
  switch (channel) {
    case 'production':
      return `${getProductionDefinitionsUrl(version)}/eth`;
    case 'development':
      return `${getDevelopmentDefinitionsUrl(version)}/eth`;
    case 'signed':
      return `${getDevelopmentDefinitionsUrl(version, true)}/eth`;
    case 'local':
      return 'http://localhost:3000';
    default:
      throw new Error(`Unknown channel: ${channel}`);
  }
}
