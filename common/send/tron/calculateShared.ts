import { TRON_MEMO_FEE_SUN } from '@korvel/tron';
import { BigNumber } from '@korvel/utils';
import type { FeeLevel } from '@velto-common/wallet-types';

export type TronFeeLevel = FeeLevel & {
  /** Sun that a contract call costs for its bytes, besides what it does. */
  bandwidthFee?: string;
};

export const getMemoFee = (hasMemo: boolean): string | undefined =>
  hasMemo ? String(TRON_MEMO_FEE_SUN) : undefined;

/** Sums in sun; what is absent counts as nothing. */
export const sum = (...amounts: (string | undefined)[]): string =>
  amounts.reduce((total, amount) => total.plus(amount || 0), new BigNumber(0)).toFixed();

/** Whole units of energy that the fee of a contract call pays for. */
export function getEnergyConsumed({ feePerTx, feePerUnit }: FeeLevel): number {
  const energy = new BigNumber(feePerTx || 0).div(feePerUnit || 0);
  return energy.isFinite() ? energy.integerValue(BigNumber.ROUND_DOWN).toNumber() : 0;
}
