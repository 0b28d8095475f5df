import { equalBytes } from '@korvel/utils';
import { type Network, reversedHex, Transaction } from '@korvel/utxo';
import { signedOther } from '../common/signedOther';
import type { TxInput } from './inputs';
import type { TxOutput } from './outputs';

type Request = {
  inputs: readonly TxInput[];
  outputs: readonly TxOutput[];
  /** The script of each output, derived before the device signed. */
  outputScripts: readonly Uint8Array[];
  lockTime?: number;
  network: Network;
};

function parse(serializedTx: string, network: Network): Transaction {
  try {
    return Transaction.fromHex(serializedTx, network);
  } catch {
    throw signedOther('it cannot be read');
  }
}

/** Compares the signed transaction with what was asked. */
export function verifyTx(serializedTx: string, request: Request): Transaction {
  const { inputs, outputs, outputScripts, lockTime = 0, network } = request;
  const transaction = parse(serializedTx, network);
  const { ins, outs } = transaction;
  if (transaction.locktime !== lockTime) throw signedOther('lock time');
  if (ins.length !== inputs.length) throw signedOther('number of inputs');
  if (outs.length !== outputs.length) throw signedOther('number of outputs');

  ins.forEach(({ hash, index, sequence }, place) => {
    const asked = inputs[place] as TxInput;
    const isSame =
      reversedHex(hash) === asked.prev_hash.toLowerCase() &&
      index === asked.prev_index &&
      sequence === (asked.sequence ?? 0xffffffff);
    if (!isSame) throw signedOther(`input ${place}`);
  });
  outs.forEach(({ value, script }, place) => {
    if (value !== BigInt((outputs[place] as TxOutput).amount))
      throw signedOther(`amount of output ${place}`);
    if (!equalBytes(script, outputScripts[place] as Uint8Array))
      throw signedOther(`recipient of output ${place}`);
  });
  return transaction;
}
