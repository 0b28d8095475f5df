import { concatBytes, hexToBytes } from '@korvel/utils';
import { ed25519 } from '@noble/curves/ed25519.js';
import { blake2b } from '@noble/hashes/blake2.js';
import { hmac } from '@noble/hashes/hmac.js';
import { sha512 } from '@noble/hashes/sha2.js';
import { bech32 } from '@scure/base';

const { Point } = ed25519;

const readLittleEndian = (bytes: Uint8Array): bigint =>
  bytes.reduceRight((number, byte) => (number << 8n) | BigInt(byte), 0n);

/** A child of an extended public key, 64 bytes: the key and its chain code (BIP32-Ed25519). */
function deriveChild(parent: Uint8Array, index: number): Uint8Array {
  const [key, chainCode] = [parent.subarray(0, 32), parent.subarray(32)];
  const number = new Uint8Array(4);
  new DataView(number.buffer).setUint32(0, index, true);
  const hash = (tag: number) =>
    hmac(sha512, chainCode, concatBytes(Uint8Array.of(tag), key, number));
  const offset = 8n * readLittleEndian(hash(2).subarray(0, 28));
  const point = Point.fromBytes(key).add(Point.BASE.multiply(offset));
  return concatBytes(point.toBytes(), hash(3).subarray(32));
}

const ROLES = { receive: 0, change: 1, stake: 2 };

export const hashKey = (publicKey: Uint8Array): Uint8Array => blake2b(publicKey, { dkLen: 28 });

function getKeyHash(accountPubKey: string, role: keyof typeof ROLES, index = 0): Uint8Array {
  const account = hexToBytes(accountPubKey);
  if (account.length !== 64) throw new Error('An extended public key has 64 bytes');
  return hashKey(deriveChild(deriveChild(account, ROLES[role]), index).subarray(0, 32));
}

/** The key that an account stakes with. */
export const getStakingKeyHash = (accountPubKey: string): Uint8Array =>
  getKeyHash(accountPubKey, 'stake');

/** A payment key and the staking key, on the main network. */
const BASE = Uint8Array.of(0x01);

/** An account's own address, which needs no backend to find. */
export function deriveAddress(
  accountPubKey: string,
  chain: 'receive' | 'change',
  index: number,
): string {
  const keys = [getKeyHash(accountPubKey, chain, index), getStakingKeyHash(accountPubKey)];
  return bech32.encode('addr', bech32.toWords(concatBytes(BASE, ...keys)), false);
}
