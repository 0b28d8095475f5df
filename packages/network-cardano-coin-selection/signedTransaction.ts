import { bytesToHex, hexToBytes } from '@korvel/utils';
import { blake2b } from '@noble/hashes/blake2.js';

const KIND = { unsigned: 0, negative: 1, bytes: 2, text: 3, list: 4, map: 5, tag: 6, simple: 7 };
/** Ends what doesn't tell its length at its beginning. */
const BREAK = 0xff;
const UNKNOWN_LENGTH = 31;
const TTL = 3;

/**
 * Seconds between the count of slots and that of time: a slot has been one second since Shelley. The
 * genesis files of both networks say so.
 */
const SLOT_ZERO = { mainnet: 1_591_566_291, preprod: 1_655_683_200 };

export const getSlotAt = (milliseconds: number, isTestnet = false): number =>
  Math.floor(milliseconds / 1000) - SLOT_ZERO[isTestnet ? 'preprod' : 'mainnet'];
export const getTimeOfSlot = (slot: number, isTestnet = false): number =>
  (slot + SLOT_ZERO[isTestnet ? 'preprod' : 'mainnet']) * 1000;

type Head = { kind: number; value: number; isOpen: boolean; next: number };

function readHead(bytes: Uint8Array, at: number): Head {
  const first = bytes[at];
  if (first === undefined) throw new Error('The transaction ends too early');
  const [kind, info] = [first >> 5, first & 31];
  if (info < 24) return { kind, value: info, isOpen: false, next: at + 1 };
  if (info === UNKNOWN_LENGTH) return { kind, value: 0, isOpen: true, next: at + 1 };
  const next = at + 1 + 2 ** (info - 24);
  if (info > 27 || next > bytes.length) throw new Error('The transaction is unreadable');
  const value = bytes.slice(at + 1, next).reduce((sum, byte) => sum * 256 + byte, 0);
  return { kind, value, isOpen: false, next };
}

/** Where the next value begins. */
function skip(bytes: Uint8Array, at: number): number {
  const { kind, value, isOpen, next } = readHead(bytes, at);
  if (isOpen) {
    let end = next;
    while (bytes[end] !== BREAK) end = skip(bytes, end);
    return end + 1;
  }
  if (kind === KIND.bytes || kind === KIND.text) return next + value;
  const children =
    kind === KIND.list ? value : kind === KIND.map ? 2 * value : kind === KIND.tag ? 1 : 0;
  let end = next;
  for (let child = 0; child < children; child++) end = skip(bytes, end);
  return end;
}

function findTtl(body: Uint8Array): number | undefined {
  const { kind, value, isOpen, next } = readHead(body, 0);
  if (kind !== KIND.map) throw new Error('The transaction has no body');
  let at = next;
  for (let entry = 0; isOpen ? body[at] !== BREAK : entry < value; entry++) {
    const key = readHead(body, at);
    if (key.kind === KIND.unsigned && key.value === TTL) return readHead(body, key.next).value;
    at = skip(body, skip(body, at));
  }
  return undefined;
}

/** What the network will call a signed transaction, and the last slot in which it takes it. */
export function readSignedTransaction(hex: string): { txid: string; ttl?: number } {
  const bytes = hexToBytes(hex);
  const { kind, next } = readHead(bytes, 0);
  if (kind !== KIND.list) throw new Error('This is no transaction');
  const body = bytes.slice(next, skip(bytes, next));
  return { txid: bytesToHex(blake2b(body, { dkLen: 32 })), ttl: findTtl(body) };
}
