import { secp256k1 } from '@noble/curves/secp256k1.js';
import { base58check } from './addresses';
import { type Network, networkTraits } from './networks';
import type { PaymentType } from './scripts';

// BIP-380: every character has a place here, and its checksum tells most typing errors.
const CHARACTERS =
  '0123456789()[],\'/*abcdefgh@:$%{}IJKLMNOPQRSTUVWXYZ&+-.;<=>?!^_|~ijklmnopqrstuvwxyzABCDEFGH`#"\\ ';
const CHECKSUM_CHARACTERS = 'qpzry9x8gf2tvdw0s3jn54khce6mua7l';
const GENERATORS = [0xf5dee51989n, 0xa9fdca3312n, 0x1bab10e32dn, 0x3706b1677an, 0x644d626ffdn];

function descriptorChecksum(descriptor: string): string {
  const places = [...descriptor].map((char) => CHARACTERS.indexOf(char));
  if (places.includes(-1)) throw new Error('The descriptor has a character that none may have');
  const symbols: number[] = [];
  for (let start = 0; start < places.length; start += 3) {
    const group = places.slice(start, start + 3);
    symbols.push(...group.map((place) => place & 31));
    symbols.push(group.reduce((sum, place) => sum * 3 + (place >> 5), 0));
  }
  let state = 1n;
  for (const symbol of [...symbols, 0, 0, 0, 0, 0, 0, 0, 0]) {
    const top = state >> 35n;
    state = ((state & 0x7ffffffffn) << 5n) ^ BigInt(symbol);
    GENERATORS.forEach((generator, bit) => {
      if ((top >> BigInt(bit)) & 1n) state ^= generator;
    });
  }
  state ^= 1n;
  const digits = Array.from({ length: 8 }, (_, at) =>
    Number((state >> BigInt(5 * (7 - at))) & 31n),
  );
  return digits.map((digit) => CHECKSUM_CHARACTERS[digit]).join('');
}

export const addDescriptorChecksum = (descriptor: string): string =>
  `${descriptor}#${descriptorChecksum(descriptor)}`;

/** The public side of an account: all its addresses follow from it. */
export type AccountKey = {
  type: PaymentType;
  /** Such as "m/84'/0'/0'". */
  path: string;
  publicKey: Uint8Array;
  chainCode: Uint8Array;
};

const PURPOSE: Record<PaymentType, number> = { p2pkh: 44, p2sh: 49, p2wpkh: 84, p2tr: 86 };
const FORMS: Record<string, PaymentType> = {
  'pkh(': 'p2pkh',
  'sh(wpkh(': 'p2sh',
  'wpkh(': 'p2wpkh',
  'tr(': 'p2tr',
};
const DESCRIPTOR =
  /^(pkh\(|sh\(wpkh\(|wpkh\(|tr\()(?:\[[\da-f]{8}((?:\/\d+['h])*)\])?(\w+)\/<0;1>\/\*\){1,2}$/;

type ExtendedKey = { version: number; child: number; publicKey: Uint8Array; chainCode: Uint8Array };

function readExtendedKey(text: string): ExtendedKey | undefined {
  let bytes: Uint8Array;
  try {
    bytes = base58check.decode(text);
    secp256k1.Point.fromBytes(bytes.slice(45));
  } catch {
    return undefined;
  }
  const view = new DataView(bytes.buffer, bytes.byteOffset);
  // A key at the top has neither a parent nor a place among children.
  const isTop = bytes[4] === 0;
  if (bytes.length !== 78 || (isTop && bytes.slice(5, 13).some((byte) => byte !== 0)))
    return undefined;
  return {
    version: view.getUint32(0),
    child: view.getUint32(9),
    chainCode: bytes.slice(13, 45),
    publicKey: bytes.slice(45),
  };
}

/**
 * Reads an extended public key, whose first characters tell the kind of address, or an output
 * descriptor, which is how taproot accounts are written. Nothing when it is neither.
 */
export function readAccountDescriptor(text: string, network: Network): AccountKey | undefined {
  const { coinType, nestedSegwit, segwit } = networkTraits(network);
  const [body = '', checksum] = text.split('#');
  const [, form, origin, inner] = DESCRIPTOR.exec(body) ?? [];
  if (checksum !== undefined && (!form || checksum !== descriptorChecksum(body))) return undefined;
  const key = readExtendedKey(inner ?? body);
  if (!key) return undefined;
  const typeOfVersion = new Map<number | undefined, PaymentType>([
    [network.bip32.public, 'p2pkh'],
    [nestedSegwit, 'p2sh'],
    [segwit, 'p2wpkh'],
  ]).get(key.version);
  const type = form ? FORMS[form] : typeOfVersion;
  if (!type || !typeOfVersion) return undefined;
  const { publicKey, chainCode, child } = key;
  const account = child & 0x7fffffff;
  const path = origin
    ? `m${origin.replaceAll('h', "'")}`
    : `m/${PURPOSE[type]}'/${coinType}'/${account}'`;
  return { type, path, publicKey, chainCode };
}

const WITH_ORIGIN = /^\[([\da-f]{8})((?:\/\d+['h]?)+)\](\w+)(?:\/(?:<0;1>|0)\/\*)?$/i;
const typeOfPurpose = (purpose: number): PaymentType | undefined =>
  (Object.keys(PURPOSE) as PaymentType[]).find((type) => PURPOSE[type] === purpose);

/**
 * The one form in which backends know an account, for what other wallets hand out: a key with its origin
 * in front, or an output descriptor. The origin decides where the key itself is of the general kind.
 */
export function normalizeAccountDescriptor(text: string, network: Network): string | undefined {
  const [body = ''] = text.trim().split('#');
  const [, form, , inner] = DESCRIPTOR.exec(body) ?? [];
  if (form) {
    if (!readAccountDescriptor(text.trim(), network)) return undefined;
    return form === 'tr(' ? body : withVersionOf(FORMS[form], inner, network);
  }
  const [, fingerprint = '', path = '', key = body] = WITH_ORIGIN.exec(body) ?? [];
  const known = readAccountDescriptor(key, network);
  if (!known) return undefined;
  const type = typeOfPurpose(Number.parseInt(path.slice(1), 10));
  if (known.type !== 'p2pkh' || !type) return key;
  if (type !== 'p2tr') return withVersionOf(type, key, network);
  return `tr([${fingerprint.toLowerCase()}${path.replaceAll('h', "'")}]${key}/<0;1>/*)`;
}

/** The same key, with the first characters that tell this kind of address. */
function withVersionOf(
  type: PaymentType | undefined,
  key: string | undefined,
  network: Network,
): string | undefined {
  const { nestedSegwit, segwit } = networkTraits(network);
  const version = {
    p2pkh: network.bip32.public,
    p2sh: nestedSegwit,
    p2wpkh: segwit,
    p2tr: undefined,
  };
  const bytes = key ? base58check.decode(key).slice() : undefined;
  const wanted = type && version[type];
  if (!bytes || wanted === undefined) return undefined;
  new DataView(bytes.buffer).setUint32(0, wanted);
  return base58check.encode(bytes);
}
