// Transaction ids of Zcash version 5: a tree of hashes over the parts that say what moves, without
// proofs and signatures.

import { concatBytes, utf8ToBytes } from '@korvel/utils';
import { blake2b } from '@noble/hashes/blake2.js';
import { ByteReader, littleEndian, writeOutpoint, writeOutput } from './serialization';
import type { Transaction } from './transactions';

export const zcashHash = (name: string | Uint8Array, ...parts: Uint8Array[]): Uint8Array =>
  blake2b(concatBytes(...parts), {
    dkLen: 32,
    personalization: typeof name === 'string' ? utf8ToBytes(name) : name,
  });

const OVERWINTERED = 0x80000000;
/** Of an encrypted note, the part that light wallets read, and the memo behind it. */
const COMPACT = 52;
const MEMO_END = 564;

export function headerDigest(transaction: Transaction): Uint8Array {
  const { versionGroupId = 0, consensusBranchId = 0 } = transaction.getSpecificData() ?? {};
  const { version, locktime, expiry = 0 } = transaction;
  return zcashHash(
    'ZTxIdHeadersHash',
    ...[(version | OVERWINTERED) >>> 0, versionGroupId, consensusBranchId, locktime, expiry].map(
      (value) => littleEndian(value, 4),
    ),
  );
}

export const prevoutsDigest = ({ ins }: Transaction): Uint8Array =>
  zcashHash('ZTxIdPrevoutHash', ...ins.map(writeOutpoint));

export const sequencesDigest = ({ ins }: Transaction): Uint8Array =>
  zcashHash('ZTxIdSequencHash', ...ins.map(({ sequence }) => littleEndian(sequence, 4)));

export const outputsDigest = ({ outs }: Transaction): Uint8Array =>
  zcashHash('ZTxIdOutputsHash', ...outs.map(writeOutput));

const transparentDigest = (transaction: Transaction) =>
  transaction.ins.length || transaction.outs.length
    ? zcashHash(
        'ZTxIdTranspaHash',
        prevoutsDigest(transaction),
        sequencesDigest(transaction),
        outputsDigest(transaction),
      )
    : zcashHash('ZTxIdTranspaHash');

type Part = Uint8Array;
function cut(bytes: Part, ...lengths: number[]): Part[] {
  let end = 0;
  return lengths.map((length) => {
    end += length;
    return bytes.subarray(end - length, end);
  });
}

/** The digests of both shielded pools, in their order. */
export function shieldedDigests(transaction: Transaction): [Uint8Array, Uint8Array] {
  const reader = new ByteReader(transaction.getExtraData() ?? Uint8Array.of(0, 0, 0));

  const spends = reader.list(() => cut(reader.slice(96), 32, 32, 32));
  const outputs = reader.list(() => cut(reader.slice(756), 32, 32, 32, 580, 80));
  const isSaplingUsed = spends.length + outputs.length > 0;
  const saplingBalance = isSaplingUsed ? reader.slice(8) : new Uint8Array();
  const saplingAnchor = spends.length ? reader.slice(32) : new Uint8Array();
  // Proofs and signatures.
  reader.slice(spends.length * (192 + 64) + outputs.length * 192 + (isSaplingUsed ? 64 : 0));

  const spendsDigest = spends.length
    ? zcashHash(
        'ZTxIdSSpendsHash',
        zcashHash('ZTxIdSSpendCHash', ...spends.map(([, nullifier]) => nullifier!)),
        zcashHash('ZTxIdSSpendNHash', ...spends.flatMap(([cv, , rk]) => [cv!, saplingAnchor, rk!])),
      )
    : zcashHash('ZTxIdSSpendsHash');
  const notes = outputs.map(([cv, cmu, key, note, out]) => ({
    compact: concatBytes(cmu!, key!, note!.subarray(0, COMPACT)),
    memo: note!.subarray(COMPACT, MEMO_END),
    rest: concatBytes(cv!, note!.subarray(MEMO_END), out!),
  }));
  const outputsDigest = outputs.length
    ? zcashHash(
        'ZTxIdSOutputHash',
        zcashHash('ZTxIdSOutC__Hash', ...notes.map(({ compact }) => compact)),
        zcashHash('ZTxIdSOutM__Hash', ...notes.map(({ memo }) => memo)),
        zcashHash('ZTxIdSOutN__Hash', ...notes.map(({ rest }) => rest)),
      )
    : zcashHash('ZTxIdSOutputHash');
  const sapling = isSaplingUsed
    ? zcashHash('ZTxIdSaplingHash', spendsDigest, outputsDigest, saplingBalance)
    : zcashHash('ZTxIdSaplingHash');

  const actions = reader
    .list(() => cut(reader.slice(820), 32, 32, 32, 32, 32, 580, 80))
    .map(([cv, nullifier, rk, cmx, key, note, out]) => ({
      compact: concatBytes(nullifier!, cmx!, key!, note!.subarray(0, COMPACT)),
      memo: note!.subarray(COMPACT, MEMO_END),
      rest: concatBytes(cv!, rk!, note!.subarray(MEMO_END), out!),
    }));
  const orchard = actions.length
    ? zcashHash(
        'ZTxIdOrchardHash',
        zcashHash('ZTxIdOrcActCHash', ...actions.map(({ compact }) => compact)),
        zcashHash('ZTxIdOrcActMHash', ...actions.map(({ memo }) => memo)),
        zcashHash('ZTxIdOrcActNHash', ...actions.map(({ rest }) => rest)),
        // Flags, balance and anchor.
        reader.slice(1 + 8 + 32),
      )
    : zcashHash('ZTxIdOrchardHash');
  return [sapling, orchard];
}

/** Hashes the four parts under a name that holds the branch, so that forks don't share ids. */
export const zcashTreeHash = (transaction: Transaction, transparent: Uint8Array): Uint8Array =>
  zcashHash(
    concatBytes(
      utf8ToBytes('ZcashTxHash_'),
      littleEndian(transaction.getSpecificData()?.consensusBranchId ?? 0, 4),
    ),
    headerDigest(transaction),
    transparent,
    ...shieldedDigests(transaction),
  );

export const zcashTransactionId = (transaction: Transaction): Uint8Array =>
  zcashTreeHash(transaction, transparentDigest(transaction));
