import { type BigNumberValue, localizeNumber } from '@korvel/utils';
import { BigNumber } from './bigNumber';

const MONEY_LIKE_DECIMALS = 6;
const MILLION = 1_000_000;
const BILLION = 1_000_000_000;

/** What is not written in full: it is shown as "less than" this, so that something never looks like nothing. */
const smallest = {
  ordinary: { amount: 0.00001, decimals: 5 },
  moneyLike: { amount: 0.01, decimals: 2 },
};

/** Tokens with six decimals are nearly always dollars and euros on a chain. */
export const isMoneyLikeToken = (decimals: number): boolean => decimals === MONEY_LIKE_DECIMALS;

/** Cuts, never rounds: a balance must not look larger than it is. */
export const truncateCryptoAmount = (amount: BigNumber, decimals: number): BigNumber =>
  amount.decimalPlaces(decimals, BigNumber.ROUND_DOWN);

type CompactAmount = {
  value: number | string;
  locale: string;
  isMoneyLike?: boolean;
  /** The amount is in satoshis or the like already. */
  areSubunitsDisplayed?: boolean;
};

export function formatCompactCryptoAmount({
  value,
  locale,
  isMoneyLike = false,
  areSubunitsDisplayed = false,
}: CompactAmount): string {
  const amount = new BigNumber(value);
  const write = (number: BigNumber, least: number, most: number) => {
    const cut = truncateCryptoAmount(number, most);
    return localizeNumber(cut.isZero() ? 0 : cut, locale, least, most);
  };
  if (amount.isZero()) return '0';
  if (areSubunitsDisplayed) return write(amount, 0, 0);

  const size = amount.abs();
  const floor = isMoneyLike ? smallest.moneyLike : smallest.ordinary;
  if (size.lt(floor.amount)) {
    return `<${localizeNumber(floor.amount, locale, floor.decimals, floor.decimals)}`;
  }
  if (size.gte(BILLION)) return `${write(amount.div(BILLION), 2, 2)}B`;
  if (size.gte(MILLION)) return `${write(amount.div(MILLION), 2, 2)}M`;
  return isMoneyLike || size.gte(1) ? write(amount, 2, 2) : write(amount, 0, 5);
}

type FlooredAmount = {
  value: BigNumberValue;
  maximumSignificantDigits: number;
  minimumDisplayedValue: BigNumberValue;
};

export function getCompactAmount({
  value,
  maximumSignificantDigits,
  minimumDisplayedValue,
}: FlooredAmount): { value: string; isLessThanMinimum: boolean } {
  const amount = new BigNumber(value);
  const minimum = new BigNumber(minimumDisplayedValue);
  const isLessThanMinimum = amount.gt(0) && amount.lt(minimum);
  const shown = isLessThanMinimum ? minimum : amount.precision(maximumSignificantDigits);
  return { value: shown.toFixed(), isLessThanMinimum };
}
