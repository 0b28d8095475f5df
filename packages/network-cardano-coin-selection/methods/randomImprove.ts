// Random-Improve of CIP-2: coins of chance, so that change comes in useful sizes and an account does not
// fall to dust over the years.
import { getRandomInt } from '@korvel/utils';
import { getOutputQuantity, getQuantity, getUtxoQuantity } from '../assets';
import { CoinSelectionError, ERROR, LOVELACE } from '../constants';
import type { CardanoUtxo, CoinSelectionOptions, CoinSelectionParams } from '../types';
import { buildWithFewest, createTask, hasTooManyCoins, type SelectionResult } from './transaction';

const notFragmented = () => new CoinSelectionError(ERROR.UTXO_NOT_FRAGMENTED_ENOUGH);

function takeRandom(remaining: CardanoUtxo[], unit: string): CardanoUtxo | undefined {
  const holding = remaining.filter(({ amount }) => getQuantity(amount, unit) > 0n);
  const utxo = holding.length ? holding[getRandomInt(0, holding.length)] : undefined;
  if (utxo) remaining.splice(remaining.indexOf(utxo), 1);
  return utxo;
}

const distance = (a: bigint, b: bigint) => (a > b ? a - b : b - a);

/** Adds coins as long as they bring the change closer to the size of the payment. */
function improve(used: CardanoUtxo[], remaining: CardanoUtxo[], unit: string, wanted: bigint) {
  const [ideal, most] = [2n * wanted, 3n * wanted];
  for (;;) {
    const utxo = takeRandom(remaining, unit);
    if (!utxo) return;
    const before = getUtxoQuantity(used, unit);
    const after = before + getQuantity(utxo.amount, unit);
    if (after > most || distance(after, ideal) >= distance(before, ideal)) {
      remaining.push(utxo);
      return;
    }
    used.push(utxo);
  }
}

export function randomImprove(
  params: CoinSelectionParams,
  options?: CoinSelectionOptions,
): SelectionResult {
  const { outputs, utxos } = params;
  if (utxos.length < outputs.length) throw notFragmented();
  const task = createTask(params, options);
  const used: CardanoUtxo[] = [];
  const remaining = [...utxos];
  const add = (unit: string) => {
    const utxo = takeRandom(remaining, unit);
    if (!utxo || hasTooManyCoins(task, used)) throw notFragmented();
    used.push(utxo);
  };
  const units = new Set(outputs.flatMap(({ assets }) => assets.map(({ unit }) => unit)));
  for (const unit of [...units, LOVELACE]) {
    const wanted = getOutputQuantity(outputs, unit);
    while (getUtxoQuantity(used, unit) < wanted) add(unit);
    improve(used, remaining, unit, wanted);
  }
  const shuffled: CardanoUtxo[] = [];
  for (let utxo = takeRandom(remaining, LOVELACE); utxo; utxo = takeRandom(remaining, LOVELACE))
    shuffled.push(utxo);
  const built = buildWithFewest(task, used, shuffled);
  if (!built) throw notFragmented();
  return built;
}
