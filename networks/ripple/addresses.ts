import { equalBytes } from '@korvel/utils';
import { sha256 } from '@noble/hashes/sha2.js';
import { base58xrp } from '@scure/base';
import { createPlainValidator } from '@velto-networks/core';

const CHECKSUM_BYTES = 4;
/** One byte that says "account", then the hash of its key. */
const ACCOUNT_BYTES = 21;

/** Addresses that begin with "r". The newer form with the destination tag inside is not taken. */
function isClassicAddress(address: string): boolean {
  try {
    const bytes = base58xrp.decode(address);
    const account = bytes.subarray(0, -CHECKSUM_BYTES);
    const checksum = sha256(sha256(account)).subarray(0, CHECKSUM_BYTES);
    return (
      account.length === ACCOUNT_BYTES &&
      account[0] === 0 &&
      equalBytes(checksum, bytes.subarray(-CHECKSUM_BYTES))
    );
  } catch {
    return false;
  }
}

export const rippleValidator = createPlainValidator(isClassicAddress);
