import { hexToBytes } from '@korvel/utils';
import { secp256k1 } from '@noble/curves/secp256k1.js';
import { type Hex, keccak256 } from 'viem';
import { hashAuthorization, publicKeyToAddress } from 'viem/utils';
import { signedOther } from '../common/signedOther';
import {
  type EthereumSignature,
  type NormalisedTransaction,
  type SignedAuthorization,
  serializeEthereumTx,
} from './signTx';

type Request = {
  tx: NormalisedTransaction;
  isLegacy: boolean;
  /** The contract that the account was asked to follow. */
  delegate?: string;
  /** The account, as the device named it before it knew the transaction. */
  signer: string;
};

type Signed = { hash: Hex; r: string; s: string; parity: bigint };

function isSignedBy(signer: string, { hash, r, s, parity }: Signed): boolean {
  if (parity !== 0n && parity !== 1n) return false;
  try {
    const signature = new secp256k1.Signature(BigInt(r), BigInt(s), Number(parity));
    const publicKey = signature.recoverPublicKey(hexToBytes(hash.slice(2))).toHex(false);
    return isSameAddress(publicKeyToAddress(`0x${publicKey}`), signer);
  } catch {
    return false;
  }
}

const isSameAddress = (a: string, b: string) => a.toLowerCase() === b.toLowerCase();

/** A delegation hands the whole account over: there is the one that was asked for, or none. */
function verifyDelegation(
  authorizations: readonly SignedAuthorization[],
  { tx, delegate, signer }: Request,
): void {
  const [authorization] = authorizations;
  if (authorizations.length !== (delegate ? 1 : 0)) throw signedOther('delegation');
  if (!authorization || !delegate) return;
  const { address, chainId, nonce, r, s, yParity } = authorization;
  const isAsked =
    isSameAddress(address, delegate) &&
    chainId === tx.chainId &&
    // The transaction itself counts first.
    nonce === Number.parseInt(tx.nonce || '0', 16) + 1;
  if (!isAsked) throw signedOther('delegation');
  const hash = hashAuthorization({ address: address as Hex, chainId, nonce });
  if (!isSignedBy(signer, { hash, r, s, parity: BigInt(yParity) })) throw signedOther('delegation');
}

/** Compares what the device signed with what was asked: on this network, from this account, nothing more. */
export function verifyEthereumTx(signature: EthereumSignature, request: Request): void {
  const { tx, isLegacy, signer } = request;
  const { v, r, s, authorizationList = [] } = signature;
  verifyDelegation(authorizationList, request);
  const hash = keccak256(serializeEthereumTx({ tx, isLegacy, authorizationList }));
  const parity = isLegacy ? BigInt(v) - 2n * BigInt(tx.chainId) - 35n : BigInt(v);
  if (!isSignedBy(signer, { hash, r, s, parity })) throw signedOther('signature');
}
