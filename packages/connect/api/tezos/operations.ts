import type { MessagesSchema } from '@korvel/messages';
import { type Static, Type } from '@korvel/schema-utils';
import { bytesToHex, concatBytes } from '@korvel/utils';
import { sha256 } from '@noble/hashes/sha2.js';
import { createBase58check } from '@scure/base';
import { TypedError } from '../../errors';

const PREFIX = {
  B: [1, 52],
  tz1: [6, 161, 159],
  tz2: [6, 161, 161],
  tz3: [6, 161, 164],
  KT1: [2, 90, 121],
  edpk: [13, 15, 37, 217],
  sppk: [3, 254, 226, 86],
  p2pk: [3, 178, 139, 127],
};
type Prefix = keyof typeof PREFIX;

const ACCOUNTS: Prefix[] = ['tz1', 'tz2', 'tz3'];
const KEYS: Prefix[] = ['edpk', 'sppk', 'p2pk'];

const base58check = createBase58check(sha256);

function decode(prefix: Prefix, text: string): Uint8Array {
  const start = PREFIX[prefix];
  const bytes = base58check.decode(text);
  if (start.some((byte, index) => bytes[index] !== byte))
    throw TypedError('Method_InvalidParameter', `"${prefix}" expected`);
  return bytes.subarray(start.length);
}

/** The kind of key comes first. */
const tagged = (kinds: Prefix[], prefix: Prefix, text: string) =>
  concatBytes(Uint8Array.of(kinds.indexOf(prefix)), decode(prefix, text));

export function publicKeyHash2buffer(address: string): { originated: 0 | 1; hash: Uint8Array } {
  const prefix = address.slice(0, 3) as Prefix;
  if (ACCOUNTS.includes(prefix)) return { originated: 0, hash: tagged(ACCOUNTS, prefix, address) };
  if (prefix === 'KT1')
    return { originated: 1, hash: concatBytes(decode(prefix, address), Uint8Array.of(0)) };
  throw TypedError('Method_InvalidParameter', 'Wrong Tezos publicKeyHash address');
}

const hashOf = (address: string) => bytesToHex(publicKeyHash2buffer(address).hash);

function encodeKey(text: string): string {
  const prefix = text.slice(0, 4) as Prefix;
  if (!KEYS.includes(prefix)) throw TypedError('Method_InvalidParameter', 'Wrong Tezos public key');
  return bytesToHex(tagged(KEYS, prefix, text));
}

const Amount = Type.Union([Type.Number({ minimum: 0 }), Type.String({ pattern: '^\\d+$' })]);
const Bytes = Type.String({ pattern: '^([\\da-fA-F]{2})*$' });
const common = {
  source: Type.String(),
  fee: Amount,
  counter: Amount,
  gas_limit: Amount,
  storage_limit: Amount,
};

/** One operation, with the key of its sender before the very first one. */
export const TezosOperation = Type.Object({
  reveal: Type.Optional(Type.Object({ ...common, public_key: Type.String() })),
  transaction: Type.Optional(
    Type.Object({
      ...common,
      destination: Type.String(),
      amount: Amount,
      parameters: Type.Optional(Bytes),
    }),
  ),
  origination: Type.Optional(
    Type.Object({
      ...common,
      balance: Amount,
      delegate: Type.Optional(Type.String()),
      script: Bytes,
    }),
  ),
  delegation: Type.Optional(Type.Object({ ...common, delegate: Type.String() })),
});
export type TezosOperation = Static<typeof TezosOperation>;

const toContract = (address: string) => {
  const { originated, hash } = publicKeyHash2buffer(address);
  return { tag: originated, hash: bytesToHex(hash) };
};

export function createTx(
  address_n: number[],
  branch: string,
  { reveal, transaction, origination, delegation }: TezosOperation,
): MessagesSchema.TezosSignTx {
  return {
    address_n,
    branch: bytesToHex(decode('B', branch)),
    reveal: reveal && {
      ...reveal,
      source: hashOf(reveal.source),
      public_key: encodeKey(reveal.public_key),
    },
    transaction: transaction && {
      ...transaction,
      source: hashOf(transaction.source),
      destination: toContract(transaction.destination),
    },
    origination: origination && {
      ...origination,
      source: hashOf(origination.source),
      delegate: origination.delegate && hashOf(origination.delegate),
    },
    delegation: delegation && {
      ...delegation,
      source: hashOf(delegation.source),
      delegate: hashOf(delegation.delegate),
    },
  };
}
