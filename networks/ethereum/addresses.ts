import type { Brand } from '@korvel/utils';
import { keccak_256 } from '@noble/hashes/sha3.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { type AddressValidator, addressType } from '@velto-networks/core';

export type EvmAddress = Brand<string, 'EvmAddress'>;
/** Unchecked. */
export const asEvmAddress = (address: string): EvmAddress => address as EvmAddress;

/** EIP-55: the case of the letters is a checksum over the digits. */
export function toChecksumAddress(address: string): string {
  const digits = address.slice(2).toLowerCase();
  const hash = bytesToHex(keccak_256(utf8ToBytes(digits)));
  const checked = [...digits].map((digit, index) =>
    Number.parseInt(hash.charAt(index), 16) > 7 ? digit.toUpperCase() : digit,
  );
  return `0x${checked.join('')}`;
}

export const isAddressLike = (text: string): boolean => /^0x[0-9a-fA-F]{40}$/.test(text);

function isAddressValid(address: string): boolean {
  if (!isAddressLike(address)) return false;
  const digits = address.slice(2);
  const isUnchecked = digits === digits.toLowerCase() || digits === digits.toUpperCase();
  return isUnchecked || toChecksumAddress(address) === address;
}

export const ethereumValidator: AddressValidator = {
  isAddressValid,
  getAddressType: (address) => (isAddressValid(address) ? addressType.ADDRESS : undefined),
};
