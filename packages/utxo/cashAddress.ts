// Addresses of Bitcoin Cash: bech32's alphabet with a longer checksum of their own.
import { bech32 } from '@scure/base';

const ALPHABET = 'qpzry9x8gf2tvdw0s3jn54khce6mua7l';
const GENERATORS = [0x98f2bc8e61n, 0x79b76d99e2n, 0xf33e5fb3c4n, 0xae2eabe2a8n, 0x1e4f43e470n];

function polymod(values: number[]): bigint {
  let checksum = 1n;
  for (const value of values) {
    const top = checksum >> 35n;
    checksum = ((checksum & 0x07ffffffffn) << 5n) ^ BigInt(value);
    GENERATORS.forEach((generator, bit) => {
      if ((top >> BigInt(bit)) & 1n) checksum ^= generator;
    });
  }
  return checksum ^ 1n;
}

const prefixValues = (prefix: string) => [...prefix].map((char) => char.charCodeAt(0) & 31);

export type CashPayload = { type: 'keyHash' | 'scriptHash'; hash: Uint8Array };

export function encodeCashAddress(prefix: string, { type, hash }: CashPayload): string {
  const version = type === 'keyHash' ? 0 : 8;
  const payload = bech32.toWords(Uint8Array.of(version, ...hash));
  const checksum = polymod([...prefixValues(prefix), 0, ...payload, 0, 0, 0, 0, 0, 0, 0, 0]);
  const tail = Array.from({ length: 8 }, (_, i) => Number((checksum >> BigInt(35 - 5 * i)) & 31n));
  return `${prefix}:${[...payload, ...tail].map((value) => ALPHABET[value]).join('')}`;
}

/** Nothing unless the text, with or without its prefix, is such an address. */
export function decodeCashAddress(prefix: string, text: string): CashPayload | undefined {
  if (text !== text.toLowerCase() && text !== text.toUpperCase()) return undefined;
  const lower = text.toLowerCase();
  const body = lower.startsWith(`${prefix}:`) ? lower.slice(prefix.length + 1) : lower;
  const values = [...body].map((char) => ALPHABET.indexOf(char));
  // 20 bytes of hash and one of version make 34 characters, the checksum 8.
  if (values.length !== 42 || values.includes(-1)) return undefined;
  if (polymod([...prefixValues(prefix), 0, ...values]) !== 0n) return undefined;
  const bytes = bech32.fromWordsUnsafe(values.slice(0, -8));
  if (!bytes || (bytes[0] !== 0 && bytes[0] !== 8)) return undefined;
  return { type: bytes[0] === 0 ? 'keyHash' : 'scriptHash', hash: bytes.slice(1) };
}
