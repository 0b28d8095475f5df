import { BigNumber } from '@korvel/utils';
import type { FeePolicy } from './composeTypes';
import { isNetworkType, type Network } from './networks';
import type { PaymentType } from './scripts';

/** Weight units that an input takes with the longest signature it can have. */
const INPUT_WEIGHT: Record<PaymentType, number> = { p2pkh: 592, p2sh: 364, p2wpkh: 272, p2tr: 230 };
export const SCRIPT_LENGTH: Record<PaymentType, number> = {
  p2pkh: 25,
  p2sh: 23,
  p2wpkh: 22,
  p2tr: 34,
};

/** Nodes relay no heavier transaction. */
const MAX_BYTES = 100_000;

const countSize = (count: number) => (count < 0xfd ? 1 : count <= 0xffff ? 3 : 5);
const outputSize = (scriptLength: number) => 8 + countSize(scriptLength) + scriptLength;
export const outputsSize = (scriptLengths: number[]): number =>
  scriptLengths.reduce((sum, length) => sum + outputSize(length), 0);

/** Version and lock time; Zcash adds two ids, an expiry and three empty lists. */
const frameSize = (isZcash: boolean) => (isZcash ? 23 : 8);

/** The virtual size of a transaction that spends such coins, with the longest signatures. */
export function estimateVirtualSize(
  inputs: readonly PaymentType[],
  scriptLengths: number[],
  network: Network,
): number {
  const isZcash = isNetworkType('zcash', network);
  const counts = countSize(inputs.length) + countSize(scriptLengths.length);
  const base = frameSize(isZcash) + counts + outputsSize(scriptLengths);
  const witnessless = inputs.filter((type) => type === 'p2pkh').length;
  // The mark of witnesses, and an empty one for each input that has none.
  const marker = witnessless < inputs.length ? 2 + witnessless : 0;
  const weight = inputs.reduce((sum, type) => sum + INPUT_WEIGHT[type], base * 4 + marker);
  return Math.ceil(weight / 4);
}

/** Millionths of a satoshi for a byte, rounded up; nothing when that is no price. */
function toMillionths(feeRate: string | number): bigint | undefined {
  if (!(Number(feeRate) > 0 && Number(feeRate) < 1e9)) return undefined;
  const millionths = new BigNumber(feeRate).times(1e6);
  return BigInt(millionths.integerValue(BigNumber.ROUND_CEIL).toFixed());
}

export type FeeRule = {
  bytes: (inputCount: number, outputCount: number, outputBytes: number) => number;
  /** The least fee, in satoshi, for a transaction of this make. */
  fee: (inputCount: number, outputCount: number, outputBytes: number) => number;
  /** What one more input costs. */
  perInput: number;
  isTooLarge: (bytes: number) => boolean;
};

type Options = {
  txType: PaymentType;
  feeRate: string | number;
  baseFee?: number;
  leastFeeRate?: string | number;
  feePolicy?: FeePolicy;
};

/** Nothing when the rate is no price. */
export function createFeeRule(options: Options) {
  const { txType, feeRate, baseFee = 0, leastFeeRate = 0, feePolicy } = options;
  const millionths = toMillionths(feeRate);
  const leastMillionths = toMillionths(leastFeeRate) ?? 0n;
  if (millionths === undefined) return undefined;
  const isZcash = feePolicy === 'zcash';
  const inputWeight = INPUT_WEIGHT[txType];
  const frame = frameSize(isZcash);
  const marker = txType === 'p2pkh' ? 0 : 2;

  const bytes: FeeRule['bytes'] = (inputCount, outputCount, outputBytes) => {
    const base = frame + countSize(inputCount) + countSize(outputCount) + outputBytes;
    return Math.ceil((base * 4 + marker + inputCount * inputWeight) / 4);
  };
  const priceOf = (size: number, rate = millionths) =>
    Number((BigInt(size) * rate + 999_999n) / 1_000_000n);
  // ZIP-317: 5000 for each 150 bytes of inputs or 34 of outputs, whichever are more, and two at least.
  const conventional = (inputCount: number, outputBytes: number) =>
    5000 * Math.max(2, Math.ceil((inputCount * 148) / 150), Math.ceil(outputBytes / 34));

  const fee: FeeRule['fee'] = (inputCount, outputCount, outputBytes) => {
    const size = bytes(inputCount, outputCount, outputBytes);
    const price = priceOf(size);
    const least = isZcash ? Math.max(price, conventional(inputCount, outputBytes)) : price;
    return Math.max(baseFee + least, priceOf(size, leastMillionths));
  };
  const price = (Number(millionths) * inputWeight) / 4e6;
  const perInput = isZcash ? Math.max(price, 5000) : price;
  const rule: FeeRule = { bytes, fee, perInput, isTooLarge: (size) => size > MAX_BYTES };
  return rule;
}
