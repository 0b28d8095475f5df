import { hexToBytes } from '@korvel/utils';
import { secp256k1 } from '@noble/curves/secp256k1.js';
import { Refusal } from '@velto-simulators/loopback';
import {
  getAddress,
  type Hex,
  keccak256,
  parseTransaction,
  serializeTransaction,
  type TransactionSerializable,
} from 'viem';
import { publicKeyToAddress } from 'viem/accounts';

export type SignedTransaction = {
  txid: string;
  hex: Hex;
  from: string;
  to?: string;
  nonce: number;
  value: bigint;
  gas: number;
  data: Hex;
  chainId?: number;
  type: number;
  /** Older transactions name one price, which stands for both. */
  maxFeePerGas: bigint;
  maxPriorityFeePerGas: bigint;
  isLegacyPrice: boolean;
  authorizationCount: number;
  accessCost: number;
};

const TYPES = { legacy: 0, eip2930: 1, eip1559: 2, eip4844: 3, eip7702: 4 } as const;

/** The sender follows from the signature. */
export function readTransaction(hex: string): SignedTransaction {
  try {
    const raw = (hex.startsWith('0x') ? hex : `0x${hex}`) as Hex;
    const { r, s, v, yParity, ...fields } = parseTransaction(raw);
    if (!r || !s) throw new Error('transaction is not signed');
    const recovery = yParity ?? (v! >= 35n ? Number((v! - 35n) % 2n) : Number(v! - 27n));
    const message = keccak256(serializeTransaction(fields as TransactionSerializable));
    const signature = new secp256k1.Signature(BigInt(r), BigInt(s), recovery);
    if (signature.hasHighS()) throw new Error('invalid transaction v, r, s values');
    const publicKey = signature.recoverPublicKey(hexToBytes(message.slice(2))).toHex(false);
    const price = 'gasPrice' in fields ? (fields.gasPrice ?? 0n) : undefined;
    const accessList = fields.accessList ?? [];
    return {
      txid: keccak256(raw),
      hex: raw,
      from: publicKeyToAddress(`0x${publicKey}`),
      to: fields.to ? getAddress(fields.to) : undefined,
      nonce: fields.nonce ?? 0,
      value: fields.value ?? 0n,
      gas: Number(fields.gas ?? 0n),
      data: fields.data ?? '0x',
      chainId: fields.chainId,
      type: TYPES[fields.type as keyof typeof TYPES],
      maxFeePerGas: price ?? fields.maxFeePerGas ?? 0n,
      maxPriorityFeePerGas: price ?? fields.maxPriorityFeePerGas ?? 0n,
      isLegacyPrice: price !== undefined,
      authorizationCount: fields.authorizationList?.length ?? 0,
      accessCost: accessList.reduce((sum, one) => sum + 2400 + one.storageKeys.length * 1900, 0),
    };
  } catch (error) {
    throw new Refusal(`rlp: cannot decode transaction: ${(error as Error).message.split('\n')[0]}`);
  }
}

/** A transaction costs so much gas before anything is done. */
export function intrinsicGas(
  transaction: Pick<SignedTransaction, 'data' | 'to' | 'authorizationCount' | 'accessCost'>,
): number {
  const { data, to, authorizationCount, accessCost } = transaction;
  const bytes = hexToBytes(data.slice(2));
  const zeros = bytes.filter((byte) => byte === 0).length;
  const tokens = zeros + 4 * (bytes.length - zeros);
  const usual = 21_000 + 4 * tokens + (to ? 0 : 32_000) + 25_000 * authorizationCount + accessCost;
  // Data has a least price (EIP-7623).
  return Math.max(usual, 21_000 + 10 * tokens);
}

/** The treasury's key is open for all to read. */
export function signWith(key: Uint8Array, transaction: TransactionSerializable): Hex {
  const message = hexToBytes(keccak256(serializeTransaction(transaction)).slice(2));
  const bytes = secp256k1.sign(message, key, { prehash: false, format: 'recovered' });
  const { r, s, recovery } = secp256k1.Signature.fromBytes(bytes, 'recovered');
  const word = (value: bigint): Hex => `0x${value.toString(16).padStart(64, '0')}`;
  return serializeTransaction(transaction, { r: word(r), s: word(s), yParity: recovery! });
}
