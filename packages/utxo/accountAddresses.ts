import { hexToBytes } from '@korvel/utils';
import { schnorr, secp256k1 } from '@noble/curves/secp256k1.js';
import { hmac } from '@noble/hashes/hmac.js';
import { sha512 } from '@noble/hashes/sha2.js';
import { scriptToAddress } from './addresses';
import { type AffinePoint, addBaseMultiples } from './curve';
import { type AccountKey, readAccountDescriptor } from './descriptors';
import type { Network } from './networks';
import { hash160, type PaymentType, p2pkhScript, p2shScript, witnessScript } from './scripts';

export type AccountChain = 'receive' | 'change';
export type DerivedAddress = { address: string; path: string };

/** The fields of a key from which the next level follows. */
type Parent = { publicKey: Uint8Array; chainCode: Uint8Array; point: AffinePoint };

const readPoint = (publicKey: Uint8Array) => secp256k1.Point.fromBytes(publicKey).toAffine();

const writePoint = ({ x, y }: AffinePoint): Uint8Array =>
  hexToBytes((y & 1n ? '03' : '02') + x.toString(16).padStart(64, '0'));

// So many at once share the costly division; more only fill the memory.
const BATCH = 32;

/** BIP-32, for keys that lie one level below and are not hardened. */
function deriveChildren({ publicKey, chainCode, point }: Parent, from: number, count: number) {
  const keyed = hmac.create(sha512, chainCode).update(publicKey);
  const index = new Uint8Array(4);
  const codes = Array.from({ length: count }, (_, offset) => {
    new DataView(index.buffer).setUint32(0, from + offset);
    return keyed.clone().update(index).digest();
  });
  const points = addBaseMultiples(
    codes.map(() => point),
    codes.map((code) => code.slice(0, 32)),
  );
  return points.map((child, offset) => ({ point: child, chainCode: codes[offset]!.slice(32) }));
}

/** BIP-86: the key on the chain says that there are no other ways to spend. */
function taprootScripts(points: AffinePoint[]): Uint8Array[] {
  const keys = points.map((point) => writePoint(point).slice(1));
  const even = points.map(({ x, y }) => ({ x, y: y & 1n ? secp256k1.Point.Fp.neg(y) : y }));
  const tweaks = keys.map((key) => schnorr.utils.taggedHash('TapTweak', key));
  return addBaseMultiples(even, tweaks).map((point) =>
    witnessScript(1, writePoint(point).slice(1)),
  );
}

const keyHashScripts: Record<Exclude<PaymentType, 'p2tr'>, (hash: Uint8Array) => Uint8Array> = {
  p2pkh: p2pkhScript,
  p2sh: (hash) => p2shScript(hash160(witnessScript(0, hash))),
  p2wpkh: (hash) => witnessScript(0, hash),
};

const scriptsOf = (type: PaymentType, points: AffinePoint[]): Uint8Array[] =>
  type === 'p2tr'
    ? taprootScripts(points)
    : points.map((point) => keyHashScripts[type](hash160(writePoint(point))));

/** The script that locks coins for one key, as an account of this kind does. */
export const publicKeyToScript = (publicKey: Uint8Array, type: PaymentType): Uint8Array =>
  scriptsOf(type, [readPoint(publicKey)])[0]!;

/** The addresses of one chain of an account. What was derived once is kept. */
export class AddressChain {
  private readonly derived: DerivedAddress[] = [];
  private readonly parent: Parent;
  private readonly path: string;

  constructor(
    private readonly account: AccountKey,
    chain: AccountChain,
    private readonly network: Network,
  ) {
    const level = chain === 'receive' ? 0 : 1;
    const point = readPoint(account.publicKey);
    const [child] = deriveChildren({ ...account, point }, level, 1);
    this.parent = { ...child!, publicKey: writePoint(child!.point) };
    this.path = `${account.path}/${level}`;
  }

  /** The first so many addresses. */
  getFirst(count: number): DerivedAddress[] {
    while (this.derived.length < count) {
      const from = this.derived.length;
      const points = deriveChildren(this.parent, from, Math.min(BATCH, count - from));
      const scripts = scriptsOf(
        this.account.type,
        points.map(({ point }) => point),
      );
      scripts.forEach((script, offset) => {
        const address = scriptToAddress(script, this.network)!;
        this.derived.push({ address, path: `${this.path}/${from + offset}` });
      });
    }
    return this.derived.slice(0, count);
  }

  /** One alone: thousands may lie before it. */
  getAt(index: number): DerivedAddress {
    const known = this.derived[index];
    if (known) return known;
    const points = deriveChildren(this.parent, index, 1).map(({ point }) => point);
    const address = scriptToAddress(scriptsOf(this.account.type, points)[0]!, this.network)!;
    return { address, path: `${this.path}/${index}` };
  }

  /** Every address asked for so far. */
  getAllDerived(): DerivedAddress[] {
    return [...this.derived];
  }
}

export type AddressCache = (descriptor: string, chain: AccountChain) => AddressChain;

/** Keeps the chains of all accounts of one network; throws for what is no account. */
export function createAddressCache(network: Network): AddressCache {
  const chains = new Map<string, AddressChain>();
  return (descriptor, chain) => {
    const key = `${chain} ${descriptor}`;
    const known = chains.get(key);
    if (known) return known;
    const account = readAccountDescriptor(descriptor, network);
    if (!account) throw new Error('The descriptor is no extended public key of this network');
    const made = new AddressChain(account, chain, network);
    chains.set(key, made);
    return made;
  };
}
