import { BigNumber, type BigNumberValue, localizeNumber } from '@korvel/utils';

const MAXIMUM_DIGITS = 9;

export const isZero = (amount: BigNumberValue): boolean => new BigNumber(amount).isZero();
/** Asked for each token of each account at every change of one: a big number takes ten times as long. */
export const isPositiveBalance = (amount?: BigNumberValue | null): boolean =>
  typeof amount === 'string' ? Number(amount) > 0 : new BigNumber(amount ?? 0).gt(0);

/** A balance in at most nine digits. What is left out is cut, so that it never looks larger. */
export function formatCoinBalance(amount: BigNumberValue, locale = 'en-US'): string {
  const value = new BigNumber(amount);
  if (value.isNaN() || value.isZero()) return '0';
  if (value.isInteger()) return localizeNumber(value, locale);

  const wholeDigits = value.abs().integerValue(BigNumber.ROUND_DOWN).toFixed().length;
  const decimals = Math.max(MAXIMUM_DIGITS - wholeDigits, 0);
  const cut = value.decimalPlaces(decimals, BigNumber.ROUND_DOWN);
  if (cut.isInteger()) return localizeNumber(cut.abs().isZero() ? 0 : cut, locale, 2);
  const isCut = (value.decimalPlaces() ?? 0) > decimals;
  return localizeNumber(cut, locale) + (isCut ? '…' : '');
}
