import { bytesToHex, hexToBytes } from '@korvel/utils';
import { blake2b } from '@noble/hashes/blake2.js';
import { decodeAddress, getPaymentCredential } from './addresses';
import { CborMap, type CborValue, encodeCbor } from './cbor';
import { type BuiltOutput, encodeOutput } from './outputs';
import type { CardanoProtocolParams, CardanoUtxo, CardanoWithdrawal } from './types';

export type TransactionBody = { hex: string; hash: string; inputs: CardanoUtxo[] };

/** No fee needs more room. */
const FEE_PLACEHOLDER = 0xffffffffn;
/** A key of 32 bytes and its signature of 64. */
const WITNESS_SIZE = 101;
/** Newer software marks inputs, certificates and witnesses as sets: who writes it so finds the fee enough. */
const SET_MARKS = 9;
/** The list of all parts, the map of witnesses with its one key, "valid" and "no more data". */
const ENVELOPE_SIZE = 5;
const getListHeadSize = (length: number) => (length < 24 ? 1 : length < 256 ? 2 : 3);

/** A transaction that grows. It knows at any time what it costs. */
export class TxBuilder {
  readonly inputs: CardanoUtxo[] = [];
  readonly outputs: BuiltOutput[] = [];
  certificates: readonly CborValue[] = [];
  withdrawals: readonly CardanoWithdrawal[] = [];
  ttl: number | undefined;

  constructor(readonly params: CardanoProtocolParams) {}

  private encodeBody(outputs: readonly BuiltOutput[], fee: bigint): Uint8Array {
    const fields: [number, CborValue][] = [
      [0, this.inputs.map(({ txHash, outputIndex }) => [hexToBytes(txHash), outputIndex])],
      [1, outputs.map(encodeOutput)],
      [2, fee],
    ];
    if (this.ttl !== undefined) fields.push([3, this.ttl]);
    if (this.certificates.length) fields.push([4, this.certificates]);
    if (this.withdrawals.length)
      fields.push([
        5,
        new CborMap(
          this.withdrawals.map(({ stakeAddress, amount }) => [
            decodeAddress(stakeAddress),
            BigInt(amount),
          ]),
        ),
      ]);
    return encodeCbor(new CborMap(fields));
  }

  /** One signature for each key that owns an input, and one for the staking key where that is used. */
  private countWitnesses(): number {
    const owners = new Set(this.inputs.map(({ address }) => getPaymentCredential(address)));
    const isStaking = this.certificates.length > 0 || this.withdrawals.length > 0;
    return owners.size + (isStaking ? 1 : 0);
  }

  getSize(outputs: readonly BuiltOutput[] = this.outputs): number {
    const body = this.encodeBody(outputs, FEE_PLACEHOLDER);
    const witnesses = this.countWitnesses();
    return body.length + ENVELOPE_SIZE + getListHeadSize(witnesses) + WITNESS_SIZE * witnesses;
  }

  getMinimumFee(outputs: readonly BuiltOutput[] = this.outputs): bigint {
    const { minFeeA, minFeeB } = this.params;
    return BigInt(minFeeA) * BigInt(this.getSize(outputs) + SET_MARKS) + BigInt(minFeeB);
  }

  /** What one more output adds to the fee. */
  getFeeForOutput(output: BuiltOutput): bigint {
    return this.getMinimumFee([...this.outputs, output]) - this.getMinimumFee();
  }

  build(outputs: readonly BuiltOutput[], fee: bigint): TransactionBody {
    const body = this.encodeBody(outputs, fee);
    return {
      hex: bytesToHex(body),
      hash: bytesToHex(blake2b(body, { dkLen: 32 })),
      inputs: [...this.inputs],
    };
  }
}

export const getTxBuilder = (params: CardanoProtocolParams): TxBuilder => new TxBuilder(params);
