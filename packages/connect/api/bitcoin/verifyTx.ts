import { equalBytes } from '@korvel/utils';
import { type Network, Transaction } from '@korvel/utxo';
import { TypedError } from '../../errors';
import type { TxInput } from './inputs';
import type { TxOutput } from './outputs';
import { toDisplayOrder } from './refTransactions';

type Request = {
  inputs: readonly TxInput[];
  outputs: readonly TxOutput[];
  /** The script of each output, derived before the device signed. */
  outputScripts: readonly Uint8Array[];
  network: Network;
};

const mismatch = (what: string) =>
  TypedError('Runtime', `The device signed another transaction than it was given: ${what}`);

function parse(serializedTx: string, network: Network): Transaction {
  try {
    return Transaction.fromHex(serializedTx, network);
  } catch {
    throw mismatch('it cannot be read');
  }
}

/** Compares the signed transaction with what was asked. Whoever tampered with the device pays nobody. */
export function verifyTx(serializedTx: string, request: Request): Transaction {
  const { inputs, outputs, outputScripts, network } = request;
  const transaction = parse(serializedTx, network);
  const { ins, outs } = transaction;
  if (ins.length !== inputs.length) throw mismatch('number of inputs');
  if (outs.length !== outputs.length) throw mismatch('number of outputs');

  ins.forEach(({ hash, index, sequence }, place) => {
    const asked = inputs[place] as TxInput;
    const isSame =
      toDisplayOrder(hash) === asked.prev_hash.toLowerCase() &&
      index === asked.prev_index &&
      sequence === (asked.sequence ?? 0xffffffff);
    if (!isSame) throw mismatch(`input ${place}`);
  });
  outs.forEach(({ value, script }, place) => {
    if (value !== BigInt((outputs[place] as TxOutput).amount))
      throw mismatch(`amount of output ${place}`);
    if (!equalBytes(script, outputScripts[place] as Uint8Array))
      throw mismatch(`recipient of output ${place}`);
  });
  return transaction;
}
