import type { FirmwareType } from '@korvel/connect-data';
import { isEqual, type VersionArray } from '@korvel/utils';
import { connectSettings } from '../data/settings';
import { firmwareDirectoryStore } from '../data/stores';
import { getOnlineFirmwareBaseUrl, isFirmwareCacheUsedForSelectedSource } from './channels';
import { DOWNLOAD_TIMEOUT, httpRequest, requestInTime } from './http';
import { buildIntermediaryFirmwareFileName, buildLocalFirmwareFileName } from './names';
import { getBundledVersion } from './releases';

/** An image lies at `baseUrl`, "/" and `path`. */
export type FirmwareLocation = { baseUrl: string; path: string };

const isRemoteFirmwareBaseUrl = (url: string): boolean => /^https?:\/\//.test(url);

/** Beside the app, in the folder with firmware on this machine, or at the data host. */
export function getFirmwareLocation({
  firmwareVersion,
  remotePath,
  deviceModel,
  firmwareType,
  intermediaryVersion,
}: {
  firmwareVersion: VersionArray;
  remotePath: string;
  deviceModel: string;
  firmwareType: FirmwareType;
  intermediaryVersion?: VersionArray;
}): FirmwareLocation {
  const file = intermediaryVersion
    ? buildIntermediaryFirmwareFileName(deviceModel, intermediaryVersion)
    : buildLocalFirmwareFileName(firmwareType, deviceModel, firmwareVersion);
  const baseUrl = connectSettings.get('binFilesBaseUrl')?.replace(/\/+$/, '');
  if (baseUrl) {
    const shipped = getBundledVersion(deviceModel, firmwareType);
    const isShipped =
      !isRemoteFirmwareBaseUrl(baseUrl) && shipped && isEqual(shipped, firmwareVersion);
    if (intermediaryVersion || isShipped)
      return { baseUrl, path: `firmware/${deviceModel.toLowerCase()}/${file}` };
  }
  const channel = connectSettings.get('firmwareChannel');
  const { firmwareDir, firmwareList } = firmwareDirectoryStore.get();
  if (isFirmwareCacheUsedForSelectedSource(channel) && firmwareList.includes(file))
    return { baseUrl: firmwareDir, path: file };
  return { baseUrl: getOnlineFirmwareBaseUrl(channel).BASE_URL, path: remotePath };
}

/** The translation at a path of a release's `translations`, if it can be had. */
export const getLanguage = (path: string): Promise<Uint8Array | undefined> => {
  const { BASE_URL } = getOnlineFirmwareBaseUrl(connectSettings.get('firmwareChannel'));
  return requestInTime(
    (signal) => httpRequest(`${BASE_URL}/${path}`, 'binary', { signal }),
    DOWNLOAD_TIMEOUT,
  ).catch(() => undefined);
};
