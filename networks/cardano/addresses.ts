import { base58, bech32 } from '@scure/base';
import { createPlainValidator } from '@velto-networks/core';

const MAINNET = 1;
const HASH_BYTES = 28;
/** A whole address is longer than bech32 allows by itself. */
const MAX_LENGTH = 120;

/** Three numbers that say where in the chain a stake key was registered, seven bits a byte. */
function isPointer(bytes: Uint8Array): boolean {
  const ends = [...bytes].filter((byte) => byte < 0x80).length;
  return ends === 3 && (bytes.at(-1) ?? 0xff) < 0x80;
}

/** Addresses of CIP-19 that can be paid: stake addresses only receive rewards. */
function isShelleyAddress(address: string): boolean {
  const decoded = bech32.decodeUnsafe(address, MAX_LENGTH);
  const bytes = decoded?.prefix === 'addr' ? bech32.fromWordsUnsafe(decoded.words) : undefined;
  const [header = 0xff, ...content] = bytes ?? [];
  if ((header & 0x0f) !== MAINNET) return false;
  const kind = header >> 4;
  if (kind <= 3) return content.length === 2 * HASH_BYTES;
  if (kind <= 5)
    return content.length > HASH_BYTES && isPointer(Uint8Array.from(content.slice(HASH_BYTES)));
  return kind <= 7 && content.length === HASH_BYTES;
}

function crc32(bytes: Uint8Array): number {
  let checksum = 0xffffffff;
  for (const byte of bytes) {
    checksum ^= byte;
    for (let bit = 0; bit < 8; bit++) checksum = (checksum >>> 1) ^ (checksum & 1 ? 0xedb88320 : 0);
  }
  return ~checksum >>> 0;
}

/**
 * Addresses from before 2020: a list of a tagged byte text and its checksum, in CBOR. The text holds
 * the root hash, attributes and a type; the second attribute names a test network.
 */
function isByronAddress(address: string): boolean {
  let bytes: Uint8Array;
  try {
    bytes = base58.decode(address);
  } catch {
    return false;
  }
  const [list, tag, tagNumber, text, length = 0] = bytes;
  if (list !== 0x82 || tag !== 0xd8 || tagNumber !== 0x18 || text !== 0x58) return false;
  const content = bytes.subarray(5, 5 + length);
  const checksum = bytes.subarray(5 + length);
  if (content.length !== length || checksum.length !== 5 || checksum[0] !== 0x1a) return false;
  const expected = new DataView(checksum.buffer, checksum.byteOffset).getUint32(1);
  if (crc32(content) !== expected) return false;
  const [attributes, firstKey] = content.subarray(3 + HASH_BYTES);
  return content[0] === 0x83 && (attributes === 0xa0 || (attributes === 0xa1 && firstKey === 0x01));
}

export const adaValidator = createPlainValidator(
  (address) => isShelleyAddress(address) || isByronAddress(address),
);
