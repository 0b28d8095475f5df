import { getQuantity } from '../assets';
import { CoinSelectionError, ERROR, LOVELACE } from '../constants';
import type { CoinSelectionOptions, CoinSelectionParams } from '../types';
import { byQuantity, getInitialUtxoSet } from '../utxos';
import { buildTransaction, createTask, MissingAsset, type SelectionResult } from './transaction';

/** Takes the largest coins until they pay for everything. */
export function largestFirst(
  params: CoinSelectionParams,
  options?: CoinSelectionOptions,
): SelectionResult {
  const task = createTask(params, options);
  const maxOutput = params.outputs.find(({ setMax }) => setMax);
  const { used, remaining } = getInitialUtxoSet(params.utxos, maxOutput);
  const take = (unit: string) => {
    remaining.sort(byQuantity(unit));
    const [largest] = remaining;
    return largest && getQuantity(largest.amount, unit) > 0n ? remaining.shift() : undefined;
  };
  for (;;) {
    try {
      return buildTransaction(task, used, () => take(LOVELACE));
    } catch (error) {
      if (!(error instanceof MissingAsset)) throw error;
      const utxo = take(error.unit);
      if (!utxo) throw new CoinSelectionError(ERROR.UTXO_BALANCE_INSUFFICIENT);
      used.push(utxo);
    }
  }
}
