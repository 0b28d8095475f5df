import { BigNumber } from '@korvel/utils';
import { SOLANA_DECIMALS } from './constants';

/** Rounding would send another amount than the one that was typed. */
export function toBaseUnits(amount: string, decimals: number): bigint {
  const units = new BigNumber(amount).shiftedBy(decimals);
  if (!units.isInteger() || units.isNegative())
    throw new Error(`The amount ${amount} has no whole number of base units`);
  return BigInt(units.toFixed());
}

export const toLamports = (amount: string): bigint => toBaseUnits(amount, SOLANA_DECIMALS);
