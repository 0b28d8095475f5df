import { type Brand, bytesToHex, hexToBytes, isHex } from '@korvel/utils';
import { sha256 } from '@noble/hashes/sha2.js';
import { createBase58check } from '@scure/base';

const base58check = createBase58check(sha256);

/** The first byte of an address on the main network and on Nile alike. */
const ADDRESS_PREFIX = 0x41;

export type TronAddress = Brand<string, 'TronAddress'>;
/** Unchecked. */
export const asTronAddress = (address: string): TronAddress => address as TronAddress;

function decodeAddress(address: string): Uint8Array | undefined {
  try {
    const bytes = base58check.decode(address);
    return bytes.length === 21 && bytes[0] === ADDRESS_PREFIX ? bytes : undefined;
  } catch {
    return undefined;
  }
}

export const isTronAddress = (address: string): boolean => decodeAddress(address) !== undefined;

/** With the prefix "41", as contracts and nodes write it. */
export function tronAddressToHex(address: string): string | undefined {
  const bytes = decodeAddress(address);
  return bytes && bytesToHex(bytes);
}

/** Takes the form with the prefix "41", and the bare 20 bytes that EVM words hold. */
export function tronHexToAddress(hex: string): TronAddress | undefined {
  const digits = hex.replace(/^0x/i, '');
  if (!isHex(digits)) return undefined;
  const full = digits.length === 40 ? `41${digits}` : digits;
  return /^41.{40}$/.test(full) ? asTronAddress(base58check.encode(hexToBytes(full))) : undefined;
}

/** The id of a transaction is the hash of its raw data. */
export const tronTxIdFromRawData = (rawDataHex: string): string =>
  bytesToHex(sha256(hexToBytes(rawDataHex)));
