import type { MessagesSchema } from '@korvel/messages';
import { bytesToHex, equalBytes } from '@korvel/utils';
import { sha256 } from '@noble/hashes/sha2.js';
import { createBase58check } from '@scure/base';
import { HDKey } from '@scure/bip32';
import type { CoinNetwork } from '../data/coinInfo';
import { TypedError } from '../errors';

type KeyNetwork = Pick<CoinNetwork, 'bip32'>;
const base58check = createBase58check(sha256);

/** The same key with the version bytes of another network or kind of account. */
export function convertXpub(xpub: string, from: KeyNetwork, to: KeyNetwork): string {
  const bytes = base58check.decode(xpub);
  const view = new DataView(bytes.buffer, bytes.byteOffset);
  if (view.getUint32(0) !== from.bip32.public)
    throw TypedError('Runtime', 'Extended public key of an unexpected kind');
  view.setUint32(0, to.bip32.public);
  return base58check.encode(bytes);
}

export const parseXpub = (xpub: string, { bip32 }: KeyNetwork): HDKey =>
  HDKey.fromExtendedKey(xpub, bip32);

/**
 * Derives a child of a public key. The child that the device tells has to be the same, else the device
 * (or whoever stands between) named a key that the wallet cannot spend from.
 */
export function xpubDerive(
  xpub: string,
  childXpub: string,
  index: number,
  network: KeyNetwork,
): void {
  const derived = parseXpub(xpub, network).deriveChild(index);
  const child = parseXpub(childXpub, network);
  const isChild =
    derived.publicKey &&
    child.publicKey &&
    derived.chainCode &&
    child.chainCode &&
    equalBytes(derived.publicKey, child.publicKey) &&
    equalBytes(derived.chainCode, child.chainCode);
  if (!isChild)
    throw TypedError(
      'Runtime',
      'Invalid public key: the device told one that its child does not fit',
    );
}

/** The key as the record that device messages carry. */
export function xpubToHDNodeType(xpub: string, network: KeyNetwork) {
  const key = parseXpub(xpub, network);
  return {
    depth: key.depth,
    child_num: key.index,
    fingerprint: key.parentFingerprint,
    chain_code: bytesToHex(key.chainCode as Uint8Array),
    public_key: bytesToHex(key.publicKey as Uint8Array),
  };
}

type Multisig = MessagesSchema.MultisigRedeemScriptType;
type KeyOfMultisig = NonNullable<Multisig['pubkeys']>[number];
export type LooseMultisig = Omit<Multisig, 'pubkeys'> & {
  pubkeys?: { node: string | KeyOfMultisig['node']; address_n: number[] }[];
};

/** Callers may name the keys of a shared wallet by their extended public keys. */
export function convertMultisigPubKey<T extends { multisig?: LooseMultisig }>(
  network: KeyNetwork,
  record: T,
): Omit<T, 'multisig'> & { multisig?: Multisig } {
  const { multisig, ...rest } = record;
  if (!multisig) return rest;
  const pubkeys = multisig.pubkeys?.map(({ node, address_n }) => ({
    address_n,
    node: typeof node === 'string' ? xpubToHDNodeType(node, network) : node,
  }));
  return { ...rest, multisig: { ...multisig, pubkeys } as Multisig };
}

const TAPROOT_DESCRIPTOR = /^tr\(\[([0-9a-f]{8})((?:\/\d+['h]?)+)\]([1-9A-HJ-NP-Za-km-z]+)(.*)\)$/;

/** Writes the hardened levels of a taproot descriptor in the other way; nothing for another text. */
export function convertTaprootXpub(
  descriptor: string,
  direction: 'h-to-apostrophe' | 'apostrophe-to-h',
): string | undefined {
  const match = TAPROOT_DESCRIPTOR.exec(descriptor);
  if (!match) return undefined;
  const [, fingerprint, path = '', xpub, rest] = match;
  const mark = direction === 'h-to-apostrophe' ? "'" : 'h';
  return `tr([${fingerprint}${path.replace(/['h]/g, mark)}]${xpub}${rest})`;
}

/** Without its checksum, and with apostrophes: the one form in which accounts are compared. */
export function toCanonicalDescriptor(descriptor: string): string {
  const [text = ''] = descriptor.split('#');
  return convertTaprootXpub(text, 'h-to-apostrophe') ?? text;
}

/** What names a taproot account to a backend: its output descriptor. */
export function resolveDescriptorForTaproot({
  response,
  publicKey,
}: {
  response: { xpub: string; serializedPath: string };
  publicKey: { descriptor?: string | null; root_fingerprint?: number | null };
}): { xpub: string; checksum?: string } {
  if (publicKey.descriptor) {
    const [descriptor = '', checksum] = publicKey.descriptor.split('#');
    const xpub = convertTaprootXpub(descriptor, 'h-to-apostrophe');
    if (xpub) return { xpub, checksum };
  }
  const fingerprint = (publicKey.root_fingerprint ?? 0).toString(16).padStart(8, '0');
  const path = response.serializedPath.replace(/^m/, '');
  return { xpub: `tr([${fingerprint}${path}]${response.xpub}/<0;1>/*)` };
}
