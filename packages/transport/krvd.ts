// The container in which the maker's data host hands out definitions of networks and tokens. The device
// checks it too; we check it before we show a name from it.
//
//    0  4  "krvd"
//    4  1  format, 1
//    5  1  kind of definition: KRVD_KIND
//    6  4  when it was made, in seconds since 1970 (all numbers big-endian)
//   10  2  length of the payload
//   12  …  payload, one protocol-buffer message
//    …  64 Ed25519 signature over everything before it
import { settings } from '@korvel/settings';
import { hexToBytes, utf8ToBytes } from '@korvel/utils';
import { ed25519 } from '@noble/curves/ed25519.js';

export const KRVD_KIND = { ETHEREUM_NETWORK: 0, ETHEREUM_TOKEN: 1, SOLANA_TOKEN: 2 } as const;

const MAGIC = utf8ToBytes('krvd');
const FORMAT = 1;
const HEADER_LENGTH = 12;
const SIGNATURE_LENGTH = 64;

export type Definition = { kind: number; timestamp: number; protobufPayload: Uint8Array };

function decode(container: Uint8Array | ArrayBuffer): Definition {
  const bytes = new Uint8Array(container);
  const isContainer =
    bytes.length >= HEADER_LENGTH + SIGNATURE_LENGTH &&
    MAGIC.every((byte, index) => bytes[index] === byte) &&
    bytes[4] === FORMAT;
  if (!isContainer) throw new Error('This is no signed definition');
  const view = new DataView(bytes.buffer);
  const end = HEADER_LENGTH + view.getUint16(10);
  if (bytes.length !== end + SIGNATURE_LENGTH) throw new Error('The definition is cut off');
  const key = hexToBytes(settings.definitionsKey);
  if (!ed25519.verify(bytes.subarray(end), bytes.subarray(0, end), key))
    throw new Error('The definition is not signed by its maker');
  return {
    kind: view.getUint8(5),
    timestamp: view.getUint32(6),
    protobufPayload: bytes.slice(HEADER_LENGTH, end),
  };
}

/** The container without its signature, for whoever signs it. */
function encode({ kind, timestamp, protobufPayload }: Definition): Uint8Array {
  const bytes = new Uint8Array(HEADER_LENGTH + protobufPayload.length);
  const view = new DataView(bytes.buffer);
  bytes.set(MAGIC);
  view.setUint8(4, FORMAT);
  view.setUint8(5, kind);
  view.setUint32(6, timestamp);
  view.setUint16(10, protobufPayload.length);
  bytes.set(protobufPayload, HEADER_LENGTH);
  return bytes;
}

export const krvd = { decode, encode };
