import { getOutputQuantity, getQuantity, getUtxoQuantity } from '../assets';
import { CoinSelectionError, ERROR, LOVELACE } from '../constants';
import type { CoinSelectionOptions, CoinSelectionParams } from '../types';
import { byQuantity, getInitialUtxoSet } from '../utxos';
import { buildWithFewest, createTask, hasTooManyCoins, type SelectionResult } from './transaction';

/** Takes the largest coins until they pay for everything. */
export function largestFirst(
  params: CoinSelectionParams,
  options?: CoinSelectionOptions,
): SelectionResult {
  const task = createTask(params, options);
  const maxOutput = params.outputs.find(({ setMax }) => setMax);
  const outputs = params.outputs.filter((output) => output !== maxOutput);
  const { used, remaining } = getInitialUtxoSet(params.utxos, maxOutput);
  let sortedBy = '';
  const find = (unit: string) => {
    if (sortedBy !== unit) remaining.sort(byQuantity(unit));
    sortedBy = unit;
    const [largest] = remaining;
    return largest && getQuantity(largest.amount, unit) > 0n ? remaining.shift() : undefined;
  };
  const take = (unit: string) => {
    const utxo = find(unit);
    if (!utxo) throw new CoinSelectionError(ERROR.UTXO_BALANCE_INSUFFICIENT);
    used.push(utxo);
    return getQuantity(utxo.amount, unit);
  };

  // What is needed without change and fee can be counted; only the rest has to be tried.
  const units = new Set(outputs.flatMap(({ assets }) => assets.map(({ unit }) => unit)));
  for (const unit of [...units, LOVELACE]) {
    const costs = unit === LOVELACE ? BigInt(task.deposit) - task.withdrawal : 0n;
    const wanted = getOutputQuantity(outputs, unit) + costs;
    for (let held = getUtxoQuantity(used, unit); held < wanted; ) held += take(unit);
  }
  remaining.sort(byQuantity(LOVELACE));
  const built = hasTooManyCoins(task, used) ? undefined : buildWithFewest(task, used, remaining);
  if (built) return built;
  if (hasTooManyCoins(task, [...used, ...remaining]))
    throw new Error('The payment needs more coins than fit into one transaction');
  throw new CoinSelectionError(ERROR.UTXO_BALANCE_INSUFFICIENT);
}
