import { isNetworkType, type Transaction, type TransactionOutput } from '@korvel/utxo';
import { checkInput } from '@korvel/utxo/testing';
import { Refusal } from '@velto-simulators/loopback';
import type { Ledger } from './ledger';

const MATURITY = 100;
const MAX_BYTES = 100_000;
/** Nodes take so much for a slip of the pen: a tenth of a coin for 1000 bytes. */
const MAX_FEE_RATE = 10_000;
const TIMESTAMPS = 500_000_000;

const sum = (outputs: TransactionOutput[]) =>
  outputs.reduce((total, { value }) => total + value, 0n);
const isData = ({ script }: TransactionOutput) => script[0] === 0x6a;

function isFinal({ locktime, ins }: Transaction, ledger: Ledger): boolean {
  const { height, time } = ledger.tip;
  const limit = locktime < TIMESTAMPS ? height + 1 : time;
  return locktime < limit || locktime === 0 || ins.every(({ sequence }) => sequence === 0xffffffff);
}

/** The waiting transactions that this one would replace. */
function findConflicts(transaction: Transaction, ledger: Ledger): string[] {
  const spenders = transaction.ins.map((input) => ledger.spenderOf(input));
  return [...new Set(spenders.filter((txid) => txid !== undefined))];
}

/** What the transaction pays, and which waiting ones it replaces; throws the reason of a refusal. */
export function judge(transaction: Transaction, ledger: Ledger) {
  const { coin } = ledger;
  const { ins, outs } = transaction;
  const refuse = (reason: string): never => {
    throw new Refusal(reason);
  };
  const txid = transaction.getId();
  const known = ledger.entries.get(txid);
  if (known) refuse(known.height < 0 ? 'txn-already-in-mempool' : 'txn-already-known');
  if (!ins.length) refuse('bad-txns-vin-empty');
  if (!outs.length) refuse('bad-txns-vout-empty');
  const names = ins.map(({ hash, index }) => `${hash.join()}:${index}`);
  if (new Set(names).size < ins.length) refuse('bad-txns-inputs-duplicate');
  if (transaction.isCoinbase()) refuse('coinbase');
  if (!isFinal(transaction, ledger)) refuse('non-final');
  const size = transaction.virtualSize();
  if (size > MAX_BYTES) refuse('tx-size');
  if (isNetworkType('zcash', coin.network)) {
    const branch = transaction.getSpecificData()?.consensusBranchId;
    if (transaction.version !== 5) refuse('bad-txns-version-unsupported');
    if (branch !== coin.consensusBranchId)
      refuse(`old-consensus-branch-id (Expected ${coin.consensusBranchId}, found ${branch})`);
    if (transaction.expiry && transaction.expiry <= ledger.tip.height) refuse('tx-expiring-soon');
  }
  if (outs.some((output) => !isData(output) && output.value < coin.dust)) refuse('dust');

  const conflicts = findConflicts(transaction, ledger);
  const found = ins.map((input) => ledger.spentOutput(input));
  const isMinedAway = conflicts.some((id) => ledger.entries.get(id)!.height >= 0);
  if (isMinedAway || found.includes(undefined)) refuse('bad-txns-inputs-missingorspent');
  const spent = found as TransactionOutput[];
  const isImmature = ins.some((input) => {
    const entry = ledger.entryOfInput(input)!;
    return entry.transaction.isCoinbase() && ledger.tip.height - entry.height + 1 < MATURITY;
  });
  if (isImmature) refuse('bad-txns-premature-spend-of-coinbase');

  const fee = sum(spent) - sum(outs);
  if (fee < 0n) refuse('bad-txns-in-belowout');
  if (fee < BigInt(Math.ceil(size * coin.relayFee))) refuse('min relay fee not met');
  if (fee > BigInt(Math.ceil(size * Math.max(MAX_FEE_RATE, coin.usualFee * 1000))))
    refuse('Fee exceeds maximum configured by user (e.g. -maxtxfee, maxfeerate)');
  const replaced = conflicts.map((id) => ledger.entries.get(id)!);
  const isFixed = replaced.some(({ transaction: one }) =>
    one.ins.every(({ sequence }) => sequence >= 0xfffffffe),
  );
  if (isFixed) refuse('txn-mempool-conflict');
  const paidBefore = replaced.reduce((total, one) => total + feeOf(one.transaction, ledger), 0n);
  if (replaced.length && fee < paidBefore + BigInt(Math.ceil(size * coin.relayFee)))
    refuse(`insufficient fee, rejecting replacement ${txid}`);

  ins.forEach((_, index) => {
    const fault = checkInput(transaction, index, spent);
    if (fault) refuse(fault);
  });
  return { conflicts };
}

export function feeOf(transaction: Transaction, ledger: Ledger): bigint {
  if (transaction.isCoinbase()) return 0n;
  const spent = transaction.ins.map((input) => ledger.spentOutput(input)!);
  return sum(spent) - sum(transaction.outs);
}
