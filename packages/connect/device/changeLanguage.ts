import { bytesToHex } from '@korvel/utils';
import { TypedError } from '../errors';
import { getLanguage } from '../firmware';
import type { Device } from './Device';
import { createPreparations } from './preparations';

type Blob = Uint8Array | ArrayBuffer;

const takeTranslation = createPreparations<Uint8Array>();

async function getTranslation(device: Device, language: string, isUrgent: boolean): Promise<Blob> {
  if (!device.getVersion()) throw TypedError('Runtime', 'changeLanguage: device version unknown');
  if (!device.firmwareType) throw TypedError('Runtime', 'changeLanguage: firmware type unknown');
  if (!device.currentRelease) throw TypedError('Runtime', 'changeLanguage: release not found');
  const { translations } = device.currentRelease;
  const path = Object.hasOwn(translations, language) ? translations[language] : undefined;
  const load = async () => (path && (await getLanguage(path))) || null;
  const blob = await (isUrgent ? load() : takeTranslation(path ?? '', load));
  if (!blob) throw TypedError('Runtime', 'changeLanguage: translation not found');
  return blob;
}

/** Puts a language on the device: the given translation, or the one made for its firmware. */
export async function changeLanguage({
  device,
  language,
  binary,
  isUrgent = true,
}: {
  device: Device;
  language?: string;
  binary?: Blob;
  /** False: rather another time than keep the device waiting for the translation. */
  isUrgent?: boolean;
}) {
  // Fetching takes a while: what comes after it belongs to this session and no later one.
  const { typedCall } = device.getCommands();
  if (language === 'en-US')
    return (await typedCall('ChangeLanguage', 'Success', { data_length: 0 })).message;

  const blob = binary ?? (await getTranslation(device, language ?? '', isUrgent));
  const bytes = blob instanceof Uint8Array ? blob : new Uint8Array(blob);
  device.startPiggybackAck();
  const expected = ['DataChunkRequest', 'Success'] as const;
  let answer = await typedCall('ChangeLanguage', expected, { data_length: bytes.length });
  while (answer.type === 'DataChunkRequest') {
    const { data_offset, data_length } = answer.message;
    const data_chunk = bytesToHex(bytes.slice(data_offset, data_offset + data_length));
    answer = await typedCall('DataChunkAck', expected, { data_chunk });
  }
  await device.stopPiggybackAck();
  return answer.message;
}
