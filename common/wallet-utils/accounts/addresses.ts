import { bech32m } from '@scure/base';
import { toChecksumAddress } from '@velto-networks/ethereum';

export { toChecksumAddress };

export function isTaprootAddress(address: string): boolean {
  const decoded = bech32m.decodeUnsafe(address);
  if (!decoded) return false;
  const [version, ...program] = decoded.words;
  return version === 1 && bech32m.fromWordsUnsafe(program)?.length === 32;
}

/**
 * True for an address without a checksum that nobody has used yet: the user should look twice.
 * One with a history is known to work, so it only gets its checksum.
 */
export function checkIsAddressNotUsedNotChecksummed(
  address: string,
  { history }: { history: { total: number } },
  setAddress: (address: string) => void,
  setHasChecksumBeenApplied: (isApplied: boolean) => void,
): boolean {
  // A node without an indexer answers -1: it can't tell.
  if (history.total > 0) {
    setAddress(toChecksumAddress(address));
    setHasChecksumBeenApplied(true);
    return false;
  }
  return address === address.toLowerCase();
}
