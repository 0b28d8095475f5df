import { concatBytes, equalBytes } from '@korvel/utils';
import { ripemd160 } from '@noble/hashes/legacy.js';
import { sha256 } from '@noble/hashes/sha2.js';

/** How an account's coins are locked; "p2sh" holds a segwit key hash. */
export type PaymentType = 'p2pkh' | 'p2sh' | 'p2wpkh' | 'p2tr';

export const hash160 = (bytes: Uint8Array): Uint8Array => ripemd160(sha256(bytes));
export const hash256 = (bytes: Uint8Array): Uint8Array => sha256(sha256(bytes));

export const p2pkhScript = (hash: Uint8Array): Uint8Array =>
  concatBytes(Uint8Array.of(0x76, 0xa9, 0x14), hash, Uint8Array.of(0x88, 0xac));

export const p2shScript = (hash: Uint8Array): Uint8Array =>
  concatBytes(Uint8Array.of(0xa9, 0x14), hash, Uint8Array.of(0x87));

export const witnessScript = (version: number, program: Uint8Array): Uint8Array =>
  concatBytes(Uint8Array.of(version && 0x50 + version, program.length), program);

export function dataScript(data: Uint8Array): Uint8Array {
  const { length } = data;
  if (length > 0xffff) throw new RangeError(`${length} bytes are too many for one output`);
  const push =
    length <= 75 ? [length] : length <= 0xff ? [0x4c, length] : [0x4d, length & 0xff, length >> 8];
  return concatBytes(Uint8Array.of(0x6a, ...push), data);
}

/** What `dataScript` wrote; nothing for a script of any other form. */
export function readDataScript(script: Uint8Array): Uint8Array | undefined {
  const start = { 76: 3, 77: 4 }[script[1] ?? 0] ?? 2;
  const data = script.slice(start);
  return data.length <= 0xffff && equalBytes(dataScript(data), script) ? data : undefined;
}

export type ScriptContent =
  | { type: 'keyHash' | 'scriptHash'; hash: Uint8Array }
  | { type: 'witness'; version: number; program: Uint8Array }
  | { type: 'data' }
  | { type: 'other' };

/** What an output script demands of whoever spends it. */
export function readScript(script: Uint8Array): ScriptContent {
  const { length } = script;
  if (script[0] === 0x6a) return { type: 'data' };
  if (
    length === 25 &&
    script[0] === 0x76 &&
    script[1] === 0xa9 &&
    script[2] === 0x14 &&
    script[23] === 0x88 &&
    script[24] === 0xac
  )
    return { type: 'keyHash', hash: script.slice(3, 23) };
  if (length === 23 && script[0] === 0xa9 && script[1] === 0x14 && script[22] === 0x87)
    return { type: 'scriptHash', hash: script.slice(2, 22) };
  const [version = 0, size = 0] = script;
  const isVersion = version === 0 || (version >= 0x51 && version <= 0x60);
  if (isVersion && length >= 4 && length <= 42 && size === length - 2)
    return { type: 'witness', version: version && version - 0x50, program: script.slice(2) };
  return { type: 'other' };
}
