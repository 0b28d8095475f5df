// Whether an answer is what was asked for, by libraries that the app itself doesn't use.
import { createHash, createPublicKey, verify } from 'node:crypto';
import { payments, Transaction } from 'bitcoinjs-lib';
import {
  Transaction as EtherTransaction,
  HDNodeWallet,
  type TypedDataDomain,
  type TypedDataField,
  verifyMessage,
  verifyTypedData,
} from 'ethers';
import type { OutsideRequest } from './requests';

type Answer = { success: boolean; payload?: unknown; error?: { code: string } };
type Fields = Record<string, string>;
type TypedData = {
  types: Record<string, TypedDataField[]>;
  domain: TypedDataDomain;
  message: object;
};

const SEED = `${'abandon '.repeat(11)}about`;
const derive = (path: string) => HDNodeWallet.fromPhrase(SEED, undefined, path);
const withPrefix = (hex: string) => `0x${hex.replace(/^0x/, '')}`;

const getBitcoinAddress = (path: string): string | undefined =>
  payments.p2wpkh({ pubkey: Buffer.from(derive(path).publicKey.slice(2), 'hex') }).address;

/** Ed25519 keys as node takes them: the bytes of a key behind a fixed head. */
const verifyEd25519 = (message: Uint8Array, publicKey: Uint8Array, signature: Uint8Array) =>
  verify(
    null,
    message,
    createPublicKey({
      key: Buffer.concat([Buffer.from('302a300506032b6570032100', 'hex'), publicKey]),
      format: 'der',
      type: 'spki',
    }),
    signature,
  );

const checks: Record<string, (params: Fields, payload: Fields) => boolean> = {
  getAddress: ({ path = '' }, { address }) => getBitcoinAddress(path) === address,
  ethereumGetAddress: ({ path = '' }, { address }) => derive(path).address === address,
  ethereumSignMessage: ({ path = '', message = '' }, { signature = '' }) =>
    verifyMessage(message, withPrefix(signature)) === derive(path).address,
  ethereumSignTypedData: ({ path = '', data }, { signature = '' }) => {
    const { types, domain, message } = data as unknown as TypedData;
    const { EIP712Domain: _, ...own } = types;
    return verifyTypedData(domain, own, message, withPrefix(signature)) === derive(path).address;
  },
  ethereumSignTransaction: ({ path = '', transaction }, { serializedTx = '' }) => {
    const signed = EtherTransaction.from(serializedTx);
    const { to, value, data = '0x' } = transaction as unknown as Fields;
    return (
      signed.from === derive(path).address &&
      signed.to?.toLowerCase() === to?.toLowerCase() &&
      signed.value === BigInt(value ?? 0) &&
      signed.data === data
    );
  },
  signTransaction: ({ outputs }, { serializedTx = '' }) => {
    const signed = Transaction.fromHex(serializedTx);
    const wanted = (outputs as never as Fields[]).map(({ amount }) => Number(amount));
    return (
      signed.ins.every(({ witness }) => witness.length === 2) &&
      signed.outs.every(({ value }, place) => value === wanted[place])
    );
  },
  solanaSignTransaction: ({ serializedTx = '' }, { signature = '' }) => {
    const message = Buffer.from(serializedTx, 'hex');
    // Head of three bytes, a count, and then the keys: the first is the payer's.
    return verifyEd25519(message, message.subarray(4, 36), Buffer.from(signature, 'hex'));
  },
  stellarSignTransaction: ({ xdrBase64 = '' }, { publicKey = '', signature = '' }) => {
    // The hash covers the network, the kind of envelope (2) and the transaction without its signatures.
    const network = createHash('sha256')
      .update('Public Global Stellar Network ; September 2015')
      .digest();
    const transaction = Buffer.from(xdrBase64, 'base64').subarray(4, -4);
    const kind = Buffer.from([0, 0, 0, 2]);
    const hash = createHash('sha256')
      .update(Buffer.concat([network, kind, transaction]))
      .digest();
    return verifyEd25519(hash, Buffer.from(publicKey, 'hex'), Buffer.from(signature, 'hex'));
  },
};

/** Nothing where there is no signature or address to judge. */
export function checkAnswer(
  { method, params }: OutsideRequest,
  answer: Answer,
): boolean | undefined {
  const check = checks[method];
  if (!answer.success || !check) return undefined;
  try {
    return check(params as Fields, answer.payload as Fields);
  } catch (error) {
    console.error(error);
    return false;
  }
}
