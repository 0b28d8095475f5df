import { BigNumber as Base } from 'bignumber.js';

/** Halves are rounded away from zero, and text never gets an exponent. */
export const BigNumber = Base.clone({ ROUNDING_MODE: Base.ROUND_HALF_UP, EXPONENTIAL_AT: 1e9 });
export type BigNumber = Base;
export type BigNumberValue = Base.Value;
