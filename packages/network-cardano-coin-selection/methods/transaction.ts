// A transaction out of chosen coins. Both ways to choose them end here.
import { getOutputQuantity, getUtxoQuantity, multiAssetToArray } from '../assets';
import type { CborValue } from '../cbor';
import { calculateRequiredDeposit, prepareCertificates } from '../certificates';
import {
  type CardanoChangeOutput,
  type FindUtxo,
  prepareChangeOutput,
  setMaxOutput,
  splitChangeOutput,
} from '../change';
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

/** A transaction in the making. */
type Draft = {
  task: Task;
  /** Grows when small change needs one coin more. */
  used: CardanoUtxo[];
  outputs: CardanoOutput[];
  builder: TxBuilder;
  /** The output that wants all of the coins, or of a token. */
  max?: { index: number; output: CardanoOutput; isOfCoins: boolean };
};

const build = ({ params, dataCost }: Task, output: CardanoOutput): BuiltOutput =>
  buildTxOutput(output, params.changeAddress, dataCost);

/** Copies: amounts are written into them. */
const copyOutputs = ({ outputs }: CoinSelectionParams): CardanoOutput[] =>
  outputs.map((output) => ({
    ...output,
    assets: output.assets.map((asset) => ({
      ...asset,
      quantity: output.setMax ? '0' : asset.quantity,
    })),
  }));

function assertHasAssets(used: readonly CardanoUtxo[], outputs: readonly CardanoOutput[]): void {
  const units = outputs.flatMap(({ assets }) => assets.map(({ unit }) => unit));
  for (const unit of new Set(units))
    if (getUtxoQuantity(used, unit) < getOutputQuantity(outputs, unit))
      throw new MissingAsset(unit);
}

function createDraft(task: Task, used: CardanoUtxo[]): Draft {
  const { params, protocol, certificates } = task;
  const outputs = copyOutputs(params);
  assertHasAssets(used, outputs);
  const builder = getTxBuilder(protocol);
  builder.inputs.push(...used);
  builder.certificates = certificates;
  builder.withdrawals = params.withdrawals;
  builder.ttl = params.ttl;
  const index = outputs.findIndex(({ setMax }) => setMax);
  const output = outputs[index];
  builder.outputs.push(...outputs.filter((one) => one !== output).map((one) => build(task, one)));
  const max = output && { index, output, isOfCoins: !output.assets.length };
  return { task, used, outputs, builder, max };
}

/** All that outputs and fee can share. */
const getTotal = ({ task, used }: Draft): bigint =>
  getUtxoQuantity(used, LOVELACE) + task.withdrawal - BigInt(task.deposit);

function findChange(draft: Draft, findUtxo: () => CardanoUtxo | undefined) {
  const { task, used, outputs, builder } = draft;
  const findForChange: FindUtxo = () => {
    const utxo = findUtxo();
    const addUtxo = () => {
      if (!utxo) return;
      used.push(utxo);
      builder.inputs.push(utxo);
    };
    return utxo && { utxo, addUtxo };
  };
  return prepareChangeOutput(
    builder,
    task.dataCost,
    used,
    outputs,
    task.params.changeAddress,
    getTotal(draft),
    sumAmounts(builder.outputs),
    builder.getMinimumFee(),
    findForChange,
  );
}

/** The change that is left when the output that wants all has taken its part. */
function findChangeBesideMax(draft: Draft, findUtxo: () => CardanoUtxo | undefined) {
  const { task, builder, max } = draft;
  const change = findChange(draft, findUtxo);
  if (!max) return change;
  setMaxOutput(builder, task.dataCost, max.output, change);
  if (max.isOfCoins) return change?.output.assets?.size ? change : undefined;
  // What the output has taken is no change any more.
  builder.outputs.splice(max.index, 0, build(task, max.output));
  return findChange(draft, findUtxo);
}

function splitChange({ task, builder, max }: Draft, change?: CardanoChangeOutput): BuiltOutput[] {
  if (!change) return [];
  const { output, minOutputAmount } = change;
  // What an output takes that wants all, the change can't have.
  const rest = max?.isOfCoins
    ? { ...change, output: { ...output, amount: minOutputAmount } }
    : change;
  return splitChangeOutput(builder, task.dataCost, rest, task.params.changeAddress).map(
    (part) => part.output,
  );
}

/** Hands out every lovelace: to the output that wants all, else to the last change, else to the fee. */
function settleAll(draft: Draft, own: BuiltOutput[], changes: readonly BuiltOutput[]) {
  const { task, builder, max } = draft;
  const total = getTotal(draft);
  const last = own.length + changes.length - 1;
  const settled = settle(builder, task.dataCost, {
    outputs: [...own, ...changes].map((output) => ({ ...output })),
    total,
    elastic: max?.isOfCoins ? max.index : changes.length ? last : undefined,
  });
  if (settled) return settled;
  // Coins alone are too few for an output of their own: they go to the fee.
  const canDropChange = !max?.isOfCoins && !changes.some(({ assets }) => assets?.size);
  return canDropChange ? settle(builder, task.dataCost, { outputs: own, total }) : undefined;
}

function describe(
  { task, outputs, builder, max }: Draft,
  { outputs: built, fee }: { outputs: BuiltOutput[]; fee: bigint },
): SelectionResult {
  const { params, deposit, withdrawal } = task;
  const body = builder.build(built, fee);
  const amountOf = (index: number) => (built[index]?.amount ?? 0n).toString();
  const own = built.slice(0, outputs.length);
  const paid = BigInt(Math.max(0, deposit));
  return {
    inputs: body.inputs,
    outputs: [
      // One that the user has not typed yet stays open.
      ...outputs.map((output, index) => ({
        ...output,
        amount: output.amount && amountOf(index),
      })),
      ...built.slice(outputs.length).map(({ address, amount, assets }) => ({
        isChange: true,
        address,
        amount: amount.toString(),
        assets: multiAssetToArray(assets),
      })),
    ],
    fee: fee.toString(),
    totalSpent: (sumAmounts(own) + fee + paid).toString(),
    deposit: deposit.toString(),
    withdrawal: withdrawal.toString(),
    ...(max && { max: max.output.assets[0]?.quantity ?? amountOf(max.index) }),
    ...(params.ttl !== undefined && { ttl: params.ttl }),
    tx: { body: body.hex, hash: body.hash, size: builder.getSize(built) },
  };
}

/** `used` grows when small change needs one coin more. */
export function buildTransaction(
  task: Task,
  used: CardanoUtxo[],
  findUtxo: () => CardanoUtxo | undefined = () => undefined,
): SelectionResult {
  if (!used.length) throw new MissingAsset(LOVELACE);
  const draft = createDraft(task, used);
  const change = findChangeBesideMax(draft, findUtxo);
  const own = draft.outputs.map((output) => build(task, output));
  const settled = settleAll(draft, own, splitChange(draft, change));
  if (!settled) throw new MissingAsset(LOVELACE);
  return describe(draft, settled);
}
