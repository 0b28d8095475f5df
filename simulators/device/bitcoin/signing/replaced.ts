/*
 * Checks a transaction that is about to be replaced, by fetching it from the host and comparing it
 * with its replacement. Inputs are read first, because outputs are judged as change against them.
 * The fetched pieces are then written out again and hashed, which ties them to the id that the
 * replacement names. Last, the old signatures are verified with the wallet's own keys. Any step
 * that fails throws, and a normal return means that all of them held.
 */
import { bytesToHex, concatBytes, equalBytes, getChunkSize, hexToBytes } from '@korvel/utils';
import { schnorr, secp256k1 } from '@noble/curves/secp256k1.js';
import type { Call } from '../../call';
import { ensure } from '../../failure';
import type { Wallet } from '../../keys/wallet';
import { hash160 } from '../addresses';
import type { Coin } from '../coins';
import { reversed, uint32, uint64, withLength } from './bytes';
import {
  ask,
  kindOf,
  type OwnInput,
  type OwnOutput,
  ownInput,
  ownOutput,
  type Replaced,
} from './pieces';
import { payToKeyHash } from './scripts';
import { digestOf, outpoint, sha256d, type Transaction } from './transaction';

type Replacement = {
  coin: Coin;
  wallet: Wallet;
  /** This is the id of the transaction that is replaced. */
  hash: string;
  /**
   * Both lists belong to the new transaction; what it replaces is fetched piece by piece.
   */
  inputs: readonly OwnInput[];
  outputs: readonly (OwnOutput & Replaced)[];
};
/** A signed input holds what unlocked it in one of these two places. */
type Unlocking = { scriptSig: Uint8Array; witness: Uint8Array };

/** Reads the first push of a script, or the first item of a witness behind its count. */
const firstItem = (bytes: Uint8Array, start: number) =>
  bytes.slice(start + 1, start + 1 + (bytes[start] ?? 0));

/**
 * Rebuilds the digest that the old input must have signed and verifies the signature found in its
 * witness or script. The key comes from the wallet, not from the host's data.
 */
function isSignedByUs(
  tx: Transaction,
  index: number,
  { coin, wallet, input, scriptSig, witness }: Unlocking & { input: OwnInput } & Replacement,
): boolean {
  const { publicKey } = wallet.node(input.path);
  const kind = kindOf(coin, input.scriptType);
  const digest = digestOf(tx, index, kind, payToKeyHash(hash160(publicKey!)));
  // A witness starts with its item count, so its first length sits at 1. In 02 47 ..., the length
  // 0x47 is 71 and the signature takes bytes 2 to 72.
  const signature = witness.length ? firstItem(witness, 1) : firstItem(scriptSig, 0);
  // A taproot script is 0x51, 0x20 and then the 32-byte output key, so cutting two bytes leaves
  // the key.
  if (kind === 'taproot') return schnorr.verify(signature, digest, input.script.slice(2));
  // The last byte names the signature type and is no part of the DER form. The digest is a
  // finished hash, hence no prehash.
  return secp256k1.verify(signature.slice(0, -1), digest, publicKey!, {
    prehash: false,
    format: 'der',
  });
}

/**
 * A replacement is signed when the user did sign what it replaces, and when it spends the same coins and
 * pays the same people.
 */
export async function checkReplaced(call: Call, replacement: Replacement): Promise<void> {
  const { coin, wallet, hash, inputs, outputs } = replacement;
  const details = { tx_hash: hash };
  const meta = await ask(call, 'prev_tx', { type: 'TXMETA', details });
  const spent: OwnInput[] = [];
  const paid: OwnOutput[] = [];
  const unlocking: Unlocking[] = [];
  for (let index = 0; index < meta.inputs_count; index++) {
    const request = { type: 'TXORIGINPUT', details: { ...details, request_index: index } };
    const piece = await ask(call, 'input', request);
    const input = await ownInput(call, coin, wallet, piece);
    // Coins are compared by id and index together, since one transaction can have several outputs
    // that are spent.
    const isSpentAgain = inputs.some((one) => equalBytes(outpoint(one), outpoint(input)));
    ensure(isSpentAgain, 'A replacement spends all that was spent');
    spent.push(input);
    const { script_sig = '', witness = '' } = piece;
    unlocking.push({ scriptSig: hexToBytes(script_sig), witness: hexToBytes(witness) });
  }
  for (let index = 0; index < meta.outputs_count; index++) {
    const request = { type: 'TXORIGOUTPUT', details: { ...details, request_index: index } };
    const output = await ownOutput(call, coin, wallet, {
      output: await ask(call, 'output', request),
      inputs: spent,
    });
    const successor = outputs.find((one) => one.orig_hash === hash && one.orig_index === index);
    const isKept =
      successor?.amount === output.amount && equalBytes(successor.script, output.script);
    // Change may shrink or vanish, which is how a fee can rise: with 60,000 paid and 39,000
    // change, the change may fall to 38,000. Any other output needs a successor with the same
    // amount and script; without one, `isKept` is false.
    ensure(output.isChange || isKept, 'A replacement pays all who were paid');
    paid.push(output);
  }
  const { version, lock_time: lockTime } = meta;
  // This is the form without witness data, because a transaction id leaves witnesses out. Script,
  // sequence and order must all be as they were, or the hash differs.
  const written = concatBytes(
    uint32(version),
    getChunkSize(spent.length),
    ...spent.flatMap((input, index) => [
      outpoint(input),
      withLength(unlocking[index]!.scriptSig),
      uint32(input.sequence),
    ]),
    getChunkSize(paid.length),
    ...paid.flatMap(({ amount, script }) => [uint64(amount), withLength(script)]),
    uint32(lockTime),
  );
  ensure(bytesToHex(reversed(sha256d(written))) === hash, 'Invalid replaced transaction');
  const old: Transaction = { version, lockTime, inputs: spent, outputs: paid };
  // One input with a signature that does not verify is enough to refuse the whole replacement.
  const areOurs = spent.every((input, index) =>
    isSignedByUs(old, index, { ...replacement, input, ...unlocking[index]! }),
  );
  ensure(areOurs, 'The replaced transaction was not signed by this wallet');
}
