// Firmware images are made here as the device takes them, for tests and for the data host: the
// same model, version and kind always give the same bytes. The header (256 bytes, numbers
// little-endian): "KRVF", model (4), header and code length (4 each), version (4), kind (1),
// at 32 the SHA-256 of the code, at 192 an Ed25519 signature of all before it.
import { firmwareAssets, firmwareReleaseConfigAssets } from '@korvel/connect-data';
import {
  bytesToUtf8,
  concatBytes,
  equalBytes,
  isEqual,
  isNewer,
  utf8ToBytes,
  type VersionArray,
} from '@korvel/utils';
import { ed25519 } from '@noble/curves/ed25519.js';
import { blake2s } from '@noble/hashes/blake2.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { dataError, Failure } from '../failure';
import { MODELS, type Model } from '../models';
import type { DeviceState } from '../state';

const HEADER_SIZE = 256;
const SIGNATURE = 192;
const SIGNING_KEY = sha256(utf8ToBytes('Korvel test firmware'));

export type FirmwareKind = {
  model: Model;
  version: VersionArray;
  isBitcoinOnly?: boolean;
  /** An intermediary is a step on the way from old firmware to new, the same for both kinds. */
  isIntermediary?: boolean;
};

/** Makes bytes from a seed that look like code to a hash. */
function fill(size: number, seed: string): Uint8Array {
  const bytes = new Uint8Array(size);
  const words = new Uint32Array(sha256(utf8ToBytes(seed)).buffer);
  let state = words[0]! || 1;
  for (let index = 0; index < size; index++) {
    state ^= state << 13;
    state ^= state >>> 17;
    state ^= state << 5;
    bytes[index] = state;
  }
  return bytes;
}

function writeHeader(
  { model, version, isBitcoinOnly, isIntermediary }: FirmwareKind,
  code: Uint8Array,
) {
  const header = new Uint8Array(HEADER_SIZE);
  const view = new DataView(header.buffer);
  header.set(utf8ToBytes(`KRVF${model}`));
  view.setUint32(8, HEADER_SIZE, true);
  view.setUint32(12, code.length, true);
  header.set(version, 16);
  header[20] = isIntermediary ? 2 : isBitcoinOnly ? 1 : 0;
  header.set(sha256(code), 32);
  header.set(ed25519.sign(header.subarray(0, SIGNATURE), SIGNING_KEY), SIGNATURE);
  return header;
}

/** Makes the image that the data host offers: for first-generation devices with the older header in front. */
export function createFirmwareImage(kind: FirmwareKind): Uint8Array {
  const { firmwareSpace, generation } = MODELS[kind.model];
  const isBitcoinOnly = !kind.isIntermediary && (kind.isBitcoinOnly ?? false);
  const code = fill(
    Math.floor(firmwareSpace * (isBitcoinOnly ? 0.5 : 0.8)),
    `${kind.model} ${kind.version} ${isBitcoinOnly}`,
  );
  const vendor = new Uint8Array(generation === 1 ? 256 : 512);
  vendor.set(utf8ToBytes(generation === 1 ? 'KRVR' : 'KRVV'));
  new DataView(vendor.buffer).setUint32(4, vendor.length, true);
  return concatBytes(vendor, writeHeader(kind, code), code);
}

/** Finds where the firmware's own header begins. */
function headerStart(image: Uint8Array): number {
  const magic = bytesToUtf8(image.subarray(0, 4));
  if (magic === 'KRVV') return new DataView(image.buffer, image.byteOffset).getUint32(4, true);
  return magic === 'KRVR' ? 256 : 0;
}

/** Reads model, version and kind from an image, or from its first bytes. */
export function readFirmwareHeader(image: Uint8Array): Required<FirmwareKind> {
  const start = image.length >= 8 ? headerStart(image) : 0;
  const header = image.subarray(start, start + HEADER_SIZE);
  if (header.length < HEADER_SIZE || bytesToUtf8(header.subarray(0, 4)) !== 'KRVF')
    throw dataError('This is no firmware');
  const signed = header.subarray(0, SIGNATURE);
  if (!ed25519.verify(header.subarray(SIGNATURE), signed, ed25519.getPublicKey(SIGNING_KEY)))
    throw new Failure('Failure_FirmwareError', 'Invalid firmware signature');
  return {
    model: bytesToUtf8(header.subarray(4, 8)) as Model,
    version: [header[16]!, header[17]!, header[18]!],
    isBitcoinOnly: header[20] === 1,
    isIntermediary: header[20] === 2,
  };
}

/** A firmware names the oldest bootloader that takes it, and brings a new one. */
export function getBootloaders({ model, version, isBitcoinOnly, isIntermediary }: FirmwareKind) {
  const ofModel = firmwareAssets[model.toLowerCase()];
  const releases = Object.values(ofModel?.[isBitcoinOnly ? 'bitcoinonly' : 'universal'] ?? {});
  const { intermediaries } = firmwareReleaseConfigAssets;
  const release = (isIntermediary ? (intermediaries[model] ?? []) : releases).find((known) =>
    isEqual(known.version, version),
  );
  return {
    // An intermediary is there for those that are too old for everything else.
    oldest: isIntermediary ? undefined : release?.min_bootloader_version,
    included: release?.bootloader_version,
  };
}

export function checkDevice({ model, bootloader }: DeviceState, next: FirmwareKind) {
  if (next.model !== model)
    throw new Failure('Failure_FirmwareError', 'This firmware is for another model');
  const { oldest } = getBootloaders(next);
  if (oldest && isNewer(oldest, bootloader))
    throw new Failure('Failure_FirmwareError', 'This firmware needs a newer bootloader');
}

export function checkFirmware(image: Uint8Array, state: DeviceState): Required<FirmwareKind> {
  const kind = readFirmwareHeader(image);
  checkDevice(state, kind);
  const start = headerStart(image);
  const code = image.subarray(start + HEADER_SIZE);
  if (!equalBytes(sha256(code), image.subarray(start + 32, start + 64)))
    throw new Failure('Failure_FirmwareError', 'The firmware is damaged');
  return kind;
}

/** Makes the image that lies in the device's memory. */
export function installedImage({ model, firmware }: DeviceState): Uint8Array {
  if (!firmware) throw new Failure('Failure_FirmwareError', 'No firmware');
  if (firmware.image) return new Uint8Array(Buffer.from(firmware.image, 'base64'));
  const image = createFirmwareImage({ model, ...firmware });
  return MODELS[model].generation === 1 ? image.slice(256) : image;
}

/** Hashes the whole place that firmware has, so that nothing can hide behind it. */
export function firmwareHash(state: DeviceState, challenge: Uint8Array): Uint8Array {
  const image = installedImage(state);
  const isShorter = state.model === 'QF30' && String(state.firmware?.version) === '2,9,3';
  const space = new Uint8Array(MODELS[state.model].firmwareSpace - (isShorter ? 0x4000 : 0));
  space.fill(0xff).set(image);
  return blake2s(space, { dkLen: 32, ...(challenge.length && { key: challenge }) });
}
