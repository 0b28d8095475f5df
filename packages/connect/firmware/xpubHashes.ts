import { bytesToHex, utf8ToBytes } from '@korvel/utils';
import { sha256 } from '@noble/hashes/sha2.js';

/** Hashes of extended public keys by their path: enough to notice later that a key has changed. */
export type XPubHashes = Record<string, string>;

export const calculateXPubHash = (xpub: string): string => bytesToHex(sha256(utf8ToBytes(xpub)));

export const calculateXPubHashes = (xpubs: Record<string, string>): XPubHashes =>
  Object.fromEntries(Object.entries(xpubs).map(([path, xpub]) => [path, calculateXPubHash(xpub)]));

export const checkXPubWithHashes = ({
  xpub,
  path,
  knownXPubHashes,
}: {
  xpub: string;
  path: string;
  knownXPubHashes: XPubHashes;
}): boolean =>
  !Object.hasOwn(knownXPubHashes, path) || knownXPubHashes[path] === calculateXPubHash(xpub);
