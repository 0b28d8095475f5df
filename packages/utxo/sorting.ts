import { arrayPartition, arrayShuffle, getRandomInt } from '@korvel/utils';
import type {
  ComposeChangeAddress,
  ComposeCoin,
  ComposedOutput,
  ComposeOutput,
  ComposeRequest,
  ComposeSortingStrategy,
} from './composeTypes';

export const DEFAULT_SORTING_STRATEGY: ComposeSortingStrategy = 'bip69';

export type SelectedOutput = { value: bigint; script: Uint8Array | { length: number } };

/** The requested outputs come first and in their order, change behind them. */
export type CoinSelection = { inputs: { i: number }[]; outputs: SelectedOutput[] };

type Given<Coin extends ComposeCoin, Change extends ComposeChangeAddress> = {
  request: ComposeRequest<Coin, Change>;
  result: CoinSelection;
  convertedInputs: Coin[];
};

type Sorted<Coin extends ComposeCoin, Change extends ComposeChangeAddress> = {
  inputs: Coin[];
  outputs: ComposedOutput<Change>[];
  outputsPermutation: number[];
};

type Strategy = <Coin extends ComposeCoin, Change extends ComposeChangeAddress>(
  given: Given<Coin, Change>,
) => Sorted<Coin, Change>;

type ChangeOutput<Change> = Change & { type: 'change' };

export function convertOutput<Change extends ComposeChangeAddress>(
  { value }: SelectedOutput,
  output: ComposeOutput | ChangeOutput<Change>,
): ComposedOutput<Change> {
  if (output.type === 'opreturn') return output;
  const type = output.type === 'change' ? 'change' : 'payment';
  return { ...output, type, amount: value.toString() } as ComposedOutput<Change>;
}

function takeOutputs<Coin extends ComposeCoin, Change extends ComposeChangeAddress>(
  { request, result }: Given<Coin, Change>,
  outputsPermutation: number[],
) {
  const change: ChangeOutput<Change> = { ...request.changeAddress, type: 'change' };
  const outputs = outputsPermutation.map((index) =>
    convertOutput(result.outputs[index]!, request.outputs[index] ?? change),
  );
  return { outputs, outputsPermutation };
}

function compareBytes(a: Uint8Array, b: Uint8Array): number {
  for (let index = 0; index < Math.min(a.length, b.length); index++)
    if (a[index] !== b[index]) return a[index]! - b[index]!;
  return a.length - b.length;
}

function compareOutputs(a: SelectedOutput, b: SelectedOutput): number {
  if (a.value !== b.value) return a.value < b.value ? -1 : 1;
  return a.script instanceof Uint8Array && b.script instanceof Uint8Array
    ? compareBytes(a.script, b.script)
    : a.script.length - b.script.length;
}

/** The same coins and payments always come in the same order. */
export const bip69SortingStrategy: Strategy = (given) => {
  const { outputs } = given.result;
  return {
    // Ids are written in small letters, whose order is that of the bytes.
    inputs: [...given.convertedInputs].sort((a, b) =>
      a.txid === b.txid ? a.vout - b.vout : a.txid < b.txid ? -1 : 1,
    ),
    ...takeOutputs(
      given,
      [...outputs.keys()].sort((a, b) => compareOutputs(outputs[a]!, outputs[b]!)),
    ),
  };
};

export const noneSortingStrategy: Strategy = (given) => ({
  inputs: given.convertedInputs,
  ...takeOutputs(given, [...given.result.outputs.keys()]),
});

/** Recipients keep their order; the change hides among them. */
export const randomSortingStrategy: Strategy = (given) => {
  const [requested, change] = arrayPartition(
    [...given.result.outputs.keys()],
    (index) => index < given.request.outputs.length,
  );
  const place = getRandomInt(0, requested.length + 1);
  return {
    inputs: arrayShuffle(given.convertedInputs, { randomInt: getRandomInt }),
    ...takeOutputs(given, [...requested.slice(0, place), ...change, ...requested.slice(place)]),
  };
};

const strategies: Record<ComposeSortingStrategy, Strategy> = {
  bip69: bip69SortingStrategy,
  none: noneSortingStrategy,
  random: randomSortingStrategy,
};

export function createTransaction<Coin extends ComposeCoin, Change extends ComposeChangeAddress>(
  request: ComposeRequest<Coin, Change>,
  result: CoinSelection,
): Sorted<Coin, Change> {
  const convertedInputs = result.inputs.map(({ i }) => request.utxos[i]!);
  const strategy = strategies[request.sortingStrategy ?? DEFAULT_SORTING_STRATEGY];
  return strategy({ request, result, convertedInputs });
}
