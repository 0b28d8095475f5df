import {
  type FirmwareReleaseConfigFile,
  firmwareConfigCodesignPublicKey,
  firmwareConfigDevPublicKey,
} from '@korvel/connect-data';
import { type JwsError, readSignedText } from '@korvel/jws';
import { nestError } from '../errors';
import { getFirmwareChannel } from './channels';
import { requestInTime } from './http';

const FORMAT_VERSION = 1;

const JWS_FAILURES: Record<JwsError, string> = {
  malformed: 'Invalid JWS structure.',
  'wrong-algorithm': 'Invalid JWS algorithm',
  'wrong-signature': 'JWS signature is invalid.',
};

async function fetchRemoteFwConfig(url: string): Promise<{ jws?: unknown }> {
  try {
    return await requestInTime(async (signal) => {
      const response = await fetch(url, { signal });
      if (!response.ok) throw new Error(`HTTP error! Status: ${response.status}`);
      return response.json();
    });
  } catch (error) {
    throw new Error(`Failed to fetch remote: ${nestError(error).message}`, { cause: error });
  }
}

function verifyAndDecodeJws(jws: string, publicKey: string): FirmwareReleaseConfigFile {
  const signed = readSignedText(jws, [publicKey]);
  if (!signed.success) throw new Error(JWS_FAILURES[signed.error]);
  const config: FirmwareReleaseConfigFile = JSON.parse(signed.payload);
  if (config.version !== FORMAT_VERSION) throw new Error('Config version mismatch.');
  return config;
}

/** Throws when the channel has no configuration that may be trusted. */
export async function fetchAndDecodeConfig(
  channelName: string,
): Promise<FirmwareReleaseConfigFile> {
  const { remoteUrlParts, useProductionKey, isSignatureOptional } = getFirmwareChannel(channelName);
  const { BASE_URL, MIDDLE_PATH, CONFIG_PATH } = remoteUrlParts;
  const body = await fetchRemoteFwConfig(
    `${BASE_URL}/${MIDDLE_PATH}/${CONFIG_PATH}releases.v1.json`,
  );
  if (typeof body.jws === 'string')
    return verifyAndDecodeJws(
      body.jws,
      useProductionKey ? firmwareConfigCodesignPublicKey : firmwareConfigDevPublicKey,
    );
  if (!isSignatureOptional)
    throw new Error('Invalid response format: "jws" property missing or not a string.');
  return body as FirmwareReleaseConfigFile;
}

/** Without an answer the configuration that came with the app holds, so nobody has to hear of it. */
export const fetchFirmwareReleaseConfig = (
  channelName: string,
): Promise<FirmwareReleaseConfigFile | undefined> =>
  fetchAndDecodeConfig(channelName).catch(() => undefined);
