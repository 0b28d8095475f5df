// The device holds a transaction in these records, and hashes from them what it signs.
import { concatBytes, getChunkSize, utf8ToBytes } from '@korvel/utils';
import { schnorr } from '@noble/curves/secp256k1.js';
import { blake2b } from '@noble/hashes/blake2.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { uint32, uint64, withLength } from './bytes';

export type Input = {
  /** Transactions hold an id the other way round than people read it. */
  previousHash: Uint8Array;
  previousIndex: number;
  sequence: number;
  amount: bigint;
  /** An input has the script of the output that it spends. */
  script: Uint8Array;
};
export type Output = { amount: bigint; script: Uint8Array };

export type Transaction = {
  version: number;
  lockTime: number;
  inputs: Input[];
  outputs: Output[];
  /** Only Zcash has these fields. */
  zcash?: { versionGroupId: number; branchId: number; expiry: number };
};

const SIGHASH_ALL = 0x01;
const FORK_ID = 0x40;
export const sha256d = (bytes: Uint8Array) => sha256(sha256(bytes));

export const outpoint = ({ previousHash, previousIndex }: Input) =>
  concatBytes(previousHash, uint32(previousIndex));
export const writeOutput = ({ amount, script }: Output) =>
  concatBytes(uint64(amount), withLength(script));
const writeInput = (input: Input, script: Uint8Array) =>
  concatBytes(outpoint(input), withLength(script), uint32(input.sequence));

const list = (parts: Uint8Array[]) => concatBytes(getChunkSize(parts.length), ...parts);

/** Hashes what an input of the oldest kind signs. */
function legacyDigest(tx: Transaction, index: number): Uint8Array {
  const inputs = tx.inputs.map((input, at) =>
    writeInput(input, at === index ? input.script : new Uint8Array()),
  );
  return sha256d(
    concatBytes(
      uint32(tx.version),
      list(inputs),
      list(tx.outputs.map(writeOutput)),
      uint32(tx.lockTime),
      uint32(SIGHASH_ALL),
    ),
  );
}

/** Hashes as BIP-143 has it, for segwit and, with a mark of its own, for Bitcoin Cash. */
function segwitDigest(tx: Transaction, index: number, scriptCode: Uint8Array, type: number) {
  const input = tx.inputs[index]!;
  return sha256d(
    concatBytes(
      uint32(tx.version),
      sha256d(concatBytes(...tx.inputs.map(outpoint))),
      sha256d(concatBytes(...tx.inputs.map(({ sequence }) => uint32(sequence)))),
      outpoint(input),
      withLength(scriptCode),
      uint64(input.amount),
      uint32(input.sequence),
      sha256d(concatBytes(...tx.outputs.map(writeOutput))),
      uint32(tx.lockTime),
      uint32(type),
    ),
  );
}

/** Hashes as BIP-341 has it, for a signature by the key alone. */
function taprootDigest(tx: Transaction, index: number): Uint8Array {
  const { inputs, outputs } = tx;
  return schnorr.utils.taggedHash(
    'TapSighash',
    Uint8Array.of(0, 0), // epoch, and the default: all of it is signed
    uint32(tx.version),
    uint32(tx.lockTime),
    sha256(concatBytes(...inputs.map(outpoint))),
    sha256(concatBytes(...inputs.map(({ amount }) => uint64(amount)))),
    sha256(concatBytes(...inputs.map(({ script }) => withLength(script)))),
    sha256(concatBytes(...inputs.map(({ sequence }) => uint32(sequence)))),
    sha256(concatBytes(...outputs.map(writeOutput))),
    Uint8Array.of(0),
    uint32(index),
  );
}

const personal = (name: string | Uint8Array, ...parts: Uint8Array[]) =>
  blake2b(concatBytes(...parts), {
    dkLen: 32,
    personalization: typeof name === 'string' ? utf8ToBytes(name) : name,
  });

const ZCASH_OVERWINTERED = 0x80000000;

const zcashHeader = ({ version, lockTime, zcash }: Transaction) =>
  concatBytes(
    uint32((version | ZCASH_OVERWINTERED) >>> 0),
    uint32(zcash!.versionGroupId),
    uint32(zcash!.branchId),
    uint32(lockTime),
    uint32(zcash!.expiry),
  );

/** Hashes as ZIP-244 has it, without shielded parts: for one input, or without `index` for the transaction's id. */
export function zcashDigest(tx: Transaction, index?: number): Uint8Array {
  const { inputs, outputs } = tx;
  const common = [
    personal('ZTxIdPrevoutHash', ...inputs.map(outpoint)),
    personal('ZTxIdSequencHash', ...inputs.map(({ sequence }) => uint32(sequence))),
    personal('ZTxIdOutputsHash', ...outputs.map(writeOutput)),
  ] as const;
  const input = index === undefined ? undefined : inputs[index]!;
  const transparent = input
    ? personal(
        'ZTxIdTranspaHash',
        Uint8Array.of(SIGHASH_ALL),
        common[0],
        personal('ZTxTrAmountsHash', ...inputs.map(({ amount }) => uint64(amount))),
        personal('ZTxTrScriptsHash', ...inputs.map(({ script }) => withLength(script))),
        common[1],
        common[2],
        personal(
          'Zcash___TxInHash',
          outpoint(input),
          uint64(input.amount),
          withLength(input.script),
          uint32(input.sequence),
        ),
      )
    : personal('ZTxIdTranspaHash', ...common);
  return personal(
    concatBytes(utf8ToBytes('ZcashTxHash_'), uint32(tx.zcash!.branchId)),
    personal('ZTxIdHeadersHash', zcashHeader(tx)),
    transparent,
    personal('ZTxIdSaplingHash'),
    personal('ZTxIdOrchardHash'),
  );
}

export type InputKind = 'legacy' | 'segwit' | 'taproot' | 'bitcoin cash' | 'zcash';

/** Hashes what is signed for one input; in a segwit input `scriptCode` stands for the key. */
export function digestOf(
  tx: Transaction,
  index: number,
  kind: InputKind,
  scriptCode: Uint8Array,
): Uint8Array {
  if (kind === 'legacy') return legacyDigest(tx, index);
  if (kind === 'taproot') return taprootDigest(tx, index);
  if (kind === 'zcash') return zcashDigest(tx, index);
  const type = kind === 'bitcoin cash' ? SIGHASH_ALL | FORK_ID : SIGHASH_ALL;
  return segwitDigest(tx, index, scriptCode, type);
}

export type Signed = { scriptSig: Uint8Array; witness?: Uint8Array[] };

/** Writes the finished transaction in pieces: head, each input, the rest. */
export function writeSigned(tx: Transaction, signed: Signed[]) {
  const hasWitness = signed.some(({ witness }) => witness);
  const head = tx.zcash
    ? zcashHeader(tx)
    : concatBytes(uint32(tx.version), hasWitness ? Uint8Array.of(0, 1) : new Uint8Array());
  const witnesses = hasWitness
    ? signed.map(({ witness = [] }) => list(witness.map(withLength)))
    : [];
  const outputs = list(tx.outputs.map(writeOutput));
  return {
    head: concatBytes(head, getChunkSize(tx.inputs.length)),
    inputs: tx.inputs.map((input, index) => writeInput(input, signed[index]!.scriptSig)),
    // Zcash ends with three empty lists of shielded parts.
    tail: tx.zcash
      ? concatBytes(outputs, Uint8Array.of(0, 0, 0))
      : concatBytes(outputs, ...witnesses, uint32(tx.lockTime)),
  };
}
