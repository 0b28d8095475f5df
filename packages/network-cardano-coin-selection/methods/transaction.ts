// A transaction out of chosen coins. Both ways to choose them end here.
import { getOutputQuantity, getUtxoQuantity, multiAssetToArray } from '../assets';
import type { CborValue } from '../cbor';
import { calculateRequiredDeposit, prepareCertificates } from '../certificates';
import { type FindUtxo, prepareChangeOutput, setMaxOutput, splitChangeOutput } from '../change';
import { LOVELACE } from '../constants';
import {
  type BuiltOutput,
  buildTxOutput,
  type DataCost,
  getDataCost,
  getMinimumAda,
} from '../outputs';
import { getProtocolParams } from '../protocolParams';
import { getTxBuilder, type TxBuilder } from '../txBuilder';
import type {
  CardanoOutput,
  CardanoProtocolParams,
  CardanoUtxo,
  CoinSelectionOptions,
  CoinSelectionParams,
} from '../types';

export type SelectionResult = {
  inputs: CardanoUtxo[];
  /** The user's own, in their order, then the change. */
  outputs: CardanoOutput[];
  fee: string;
  totalSpent: string;
  deposit: string;
  withdrawal: string;
  max?: string;
  ttl?: number;
  tx: { body: string; hash: string; size: number };
};

export type Task = {
  params: CoinSelectionParams;
  protocol: CardanoProtocolParams;
  dataCost: DataCost;
  certificates: CborValue[];
  /** Lovelace; negative when more comes back than goes. */
  deposit: number;
  withdrawal: bigint;
};

export function createTask(params: CoinSelectionParams, options?: CoinSelectionOptions): Task {
  const protocol = getProtocolParams(options);
  return {
    params,
    protocol,
    dataCost: getDataCost(protocol),
    certificates: prepareCertificates(params.certificates, params.accountPubKey),
    deposit: calculateRequiredDeposit(params.certificates, protocol),
    withdrawal: params.withdrawals.reduce((sum, { amount }) => sum + BigInt(amount), 0n),
  };
}

/** Bytes of an input in its shortest form. */
const SMALLEST_INPUT = 36;

/** Thousands of small coins can't be spent at once, and to try it takes minutes. */
export const hasTooManyCoins = ({ protocol }: Task, used: readonly CardanoUtxo[]): boolean =>
  used.length * SMALLEST_INPUT > protocol.maxTxSize;

export class MissingAsset extends Error {
  constructor(readonly unit: string) {
    super(`The chosen coins hold too little of ${unit}`);
  }
}

/**
 * Adds as few of these coins as pay for everything, the first before the others. Each try reads all coins, so
 * their number is found by halving: one by one, some hundred coins with tokens held the form up for seconds.
 */
export function buildWithFewest(
  task: Task,
  used: readonly CardanoUtxo[],
  more: readonly CardanoUtxo[],
): SelectionResult | undefined {
  const most = Math.floor(task.protocol.maxTxSize / SMALLEST_INPUT) - used.length;
  const available = more.slice(0, Math.max(0, most));
  const attempt = (count: number) => {
    const spare = available.slice(count);
    try {
      return buildTransaction(task, [...used, ...available.slice(0, count)], () => spare.shift());
    } catch (error) {
      if (error instanceof MissingAsset) return undefined;
      throw error;
    }
  };
  let tooFew = -1;
  let enough = 0;
  let found = attempt(enough);
  while (!found && enough < available.length) {
    tooFew = enough;
    enough = Math.min(2 * enough + 1, available.length);
    found = attempt(enough);
  }
  while (found && enough - tooFew > 1) {
    const middle = Math.floor((tooFew + enough) / 2);
    const fewer = attempt(middle);
    if (fewer) enough = middle;
    else tooFew = middle;
    found = fewer ?? found;
  }
  return found;
}

const sumAmounts = (outputs: readonly BuiltOutput[]) =>
  outputs.reduce((sum, { amount }) => sum + amount, 0n);

/**
 * Gives one output all that is left, to the last lovelace: what goes in comes out again, or is the fee.
 * Without such an output the rest is the fee as well.
 */
function settle(
  builder: TxBuilder,
  dataCost: DataCost,
  { outputs, total, elastic }: { outputs: BuiltOutput[]; total: bigint; elastic?: number },
): { outputs: BuiltOutput[]; fee: bigint } | undefined {
  let fee = 0n;
  for (;;) {
    // A smaller amount may be shorter, and make the fee smaller: it must not swing for ever.
    const minimum = builder.getMinimumFee(outputs);
    fee = minimum > fee ? minimum : fee;
    const flexible = elastic === undefined ? undefined : outputs[elastic];
    const left = total - fee - sumAmounts(outputs) + (flexible?.amount ?? 0n);
    if (!flexible) return left < 0n ? undefined : { outputs, fee: fee + left };
    if (left < getMinimumAda({ ...flexible, amount: left > 0n ? left : 0n }, dataCost))
      return undefined;
    if (flexible.amount === left) return { outputs, fee };
    flexible.amount = left;
  }
}

/** `used` grows when small change needs one coin more. */
export function buildTransaction(
  task: Task,
  used: CardanoUtxo[],
  findUtxo?: () => CardanoUtxo | undefined,
): SelectionResult {
  const { params, dataCost, deposit, withdrawal } = task;
  const { changeAddress } = params;
  if (!used.length) throw new MissingAsset(LOVELACE);

  const outputs = params.outputs.map((output) => ({
    ...output,
    assets: output.assets.map((asset) => ({
      ...asset,
      quantity: output.setMax ? '0' : asset.quantity,
    })),
  }));
  for (const unit of new Set(outputs.flatMap(({ assets }) => assets.map((asset) => asset.unit))))
    if (getUtxoQuantity(used, unit) < getOutputQuantity(outputs, unit))
      throw new MissingAsset(unit);

  const builder = getTxBuilder(task.protocol);
  builder.inputs.push(...used);
  builder.certificates = task.certificates;
  builder.withdrawals = params.withdrawals;
  builder.ttl = params.ttl;
  const build = (output: CardanoOutput) => buildTxOutput(output, changeAddress, dataCost);
  const maxIndex = outputs.findIndex(({ setMax }) => setMax);
  const maxOutput = outputs[maxIndex];
  builder.outputs.push(...outputs.filter((output) => output !== maxOutput).map(build));

  const findForChange: FindUtxo = () => {
    const utxo = findUtxo?.();
    const addUtxo = () => {
      if (!utxo) return;
      used.push(utxo);
      builder.inputs.push(utxo);
    };
    return utxo && { utxo, addUtxo };
  };
  const paid = BigInt(Math.max(0, deposit));
  const getTotal = () =>
    getUtxoQuantity(used, LOVELACE) + withdrawal + BigInt(Math.max(0, -deposit)) - paid;
  const findChange = () =>
    prepareChangeOutput(
      builder,
      dataCost,
      used,
      outputs,
      changeAddress,
      getTotal(),
      sumAmounts(builder.outputs),
      builder.getMinimumFee(),
      findForChange,
    );

  let change = findChange();
  const takesAllCoins = maxOutput !== undefined && !maxOutput.assets.length;
  if (maxOutput) {
    setMaxOutput(builder, dataCost, maxOutput, change);
    if (takesAllCoins && !change?.output.assets?.size) change = undefined;
    else if (!takesAllCoins) {
      // What the output has taken is no change any more.
      builder.outputs.splice(maxIndex, 0, build(maxOutput));
      change = findChange();
    }
  }

  const own = outputs.map(build);
  const changes = change
    ? splitChangeOutput(
        builder,
        dataCost,
        // What an output takes that wants all, the change can't have.
        takesAllCoins
          ? { ...change, output: { ...change.output, amount: change.minOutputAmount } }
          : change,
        changeAddress,
      ).map(({ output }) => output)
    : [];
  const last = own.length + changes.length - 1;
  const settled =
    settle(builder, dataCost, {
      outputs: [...own, ...changes].map((output) => ({ ...output })),
      total: getTotal(),
      elastic: takesAllCoins ? maxIndex : changes.length ? last : undefined,
    }) ??
    // Coins alone are too few for an output of their own: they go to the fee.
    (changes.some(({ assets }) => assets?.size) || takesAllCoins
      ? undefined
      : settle(builder, dataCost, { outputs: own, total: getTotal() }));
  if (!settled) throw new MissingAsset(LOVELACE);

  const { fee } = settled;
  const body = builder.build(settled.outputs, fee);
  const amountOf = (index: number) => (settled.outputs[index]?.amount ?? 0n).toString();
  const max = maxOutput && (maxOutput.assets[0]?.quantity ?? amountOf(maxIndex));
  return {
    inputs: body.inputs,
    outputs: [
      // One that the user has not typed yet stays open.
      ...outputs.map((output, index) => ({
        ...output,
        amount: output.amount && amountOf(index),
      })),
      ...settled.outputs.slice(own.length).map(({ address, amount, assets }) => ({
        isChange: true,
        address,
        amount: amount.toString(),
        assets: multiAssetToArray(assets),
      })),
    ],
    fee: fee.toString(),
    totalSpent: (sumAmounts(settled.outputs.slice(0, own.length)) + fee + paid).toString(),
    deposit: deposit.toString(),
    withdrawal: withdrawal.toString(),
    ...(max !== undefined && { max }),
    ...(params.ttl !== undefined && { ttl: params.ttl }),
    tx: { body: body.hex, hash: body.hash, size: builder.getSize(settled.outputs) },
  };
}
