import { BigNumber as Base } from 'bignumber.js';

/**
 * Halves are rounded away from zero, and text never gets an exponent. Amounts come from fields, files and
 * backends: what is no number stays "not a number" through every calculation and fails every comparison.
 */
export const BigNumber = Base.clone({
  ROUNDING_MODE: Base.ROUND_HALF_UP,
  EXPONENTIAL_AT: 1e9,
  STRICT: false,
});
export type BigNumber = Base;
export type BigNumberValue = Base.Value;
