import { BigNumber, type BigNumberValue, formatNumber } from '@korvel/utils';
import { getNetwork } from '@velto-common/wallet-config';
import type { AmountInSubunits, AmountInUnits, TokenAddress } from '@velto-common/wallet-types';
import type { NetworkSymbol } from '@velto-networks/core';

export const AMOUNT_UNIT_ZERO = new BigNumber(0) as AmountInUnits<BigNumber>;

export const asAmountUnit = <T extends string | BigNumber>(amount: T) => amount as AmountInUnits<T>;
export const asAmountSubunit = <T extends string | BigNumber>(amount: T) =>
  amount as AmountInSubunits<T>;
export const toTokenAddress = (contract: string) => contract as TokenAddress;

/** Plain digits, never an exponent or "-0". Text that was no number stays "NaN": no check accepts it. */
export const toPlainText = (amount: BigNumber): string =>
  amount.isZero() ? '0' : amount.toFixed();

const OTHER_THAN_DIGIT = /\D/;
const DECIMAL_NUMBER = /^(\d+)(?:\.(\d*))?$/;
/** Text in another notation is a slip or a trick: "0x10" is nobody's 16 coins. */
const PLAIN_NUMBER = /^-?(?:\d+\.?\d*|\.\d+)$/;
const readUnits = (amount: BigNumberValue) =>
  new BigNumber(typeof amount === 'string' && !PLAIN_NUMBER.test(amount) ? Number.NaN : amount);
const ZERO = 48;
/** How numbers below one begin, by their zeros after the point: no token has more decimals. */
const SMALL_NUMBERS = Array.from({ length: 256 }, (_, zeros) => `0.${'0'.repeat(zeros)}`);

const isWholeNumber = (amount: BigNumberValue): amount is string =>
  typeof amount === 'string' &&
  amount !== '' &&
  !(amount.charCodeAt(0) === ZERO && amount.length > 1) &&
  !OTHER_THAN_DIGIT.test(amount);

// Lists and exports write thousands of amounts, so the usual forms get their point moved in the
// text. Big numbers are for what is left: signs, exponents, values that are no text.
export function convertAmountSubunitsToUnits(
  amount: BigNumberValue,
  decimals: number,
): AmountInUnits {
  if (!isWholeNumber(amount)) return toPlainText(new BigNumber(amount).shiftedBy(-decimals));
  const point = amount.length - decimals;
  let end = amount.length;
  while (end > point && amount.charCodeAt(end - 1) === ZERO) end--;
  if (end === point) return amount.slice(0, point) || '0';
  if (point > 0) return `${amount.slice(0, point)}.${amount.slice(point, end)}`;
  return end > 0 ? SMALL_NUMBERS[-point] + amount.slice(0, end) : '0';
}

/** A whole number always: decimals that the asset doesn't have are cut, never rounded up. */
export function convertAmountUnitsToSubunits(
  amount: BigNumberValue,
  decimals: number,
): AmountInSubunits {
  const parts = typeof amount === 'string' ? DECIMAL_NUMBER.exec(amount) : null;
  if (!parts)
    return toPlainText(readUnits(amount).shiftedBy(decimals).integerValue(BigNumber.ROUND_DOWN));
  const [, whole = '', fraction = ''] = parts;
  return (whole + fraction.slice(0, decimals).padEnd(decimals, '0')).replace(/^0+(?=\d)/, '');
}

/** Satoshis as bitcoins, wei as ether. */
export const formatNetworkAmount = (amount: BigNumberValue, symbol: NetworkSymbol): AmountInUnits =>
  convertAmountSubunitsToUnits(amount, getNetwork(symbol).decimals);

/** Bitcoins as satoshis, ether as wei. */
export const networkAmountToSmallestUnit = (
  amount: BigNumberValue,
  symbol: NetworkSymbol,
): AmountInSubunits => convertAmountUnitsToSubunits(amount, getNetwork(symbol).decimals);

type Decimals =
  { symbol: NetworkSymbol; decimals?: undefined } | { decimals: number; symbol?: undefined };

const decimalsOf = ({ symbol, decimals }: Decimals) => decimals ?? getNetwork(symbol).decimals;

export const subunitsToUnits = ({
  value,
  ...asset
}: { value: AmountInSubunits<BigNumber> } & Decimals): AmountInUnits<BigNumber> =>
  value.shiftedBy(-decimalsOf(asset));

export const unitsToSubunits = ({
  value,
  ...asset
}: { value: AmountInUnits<BigNumber> } & Decimals): AmountInSubunits<BigNumber> =>
  value.shiftedBy(decimalsOf(asset)).integerValue(BigNumber.ROUND_DOWN);

/** 0.000123456 with two digits is 0.00012; zeros between the digits take room but don't count. */
export function roundToNonZeroFractionDigits(value: BigNumber, count: number): BigNumber {
  const fraction = value.toFixed().split('.')[1] ?? '';
  let counted = 0;
  for (let index = 0; index < fraction.length; index++) {
    if (fraction[index] !== '0') counted++;
    if (counted === count) return value.decimalPlaces(index + 1);
  }
  return value;
}

export const localizePercentage = ({
  valueInFraction,
  locale,
  numDecimals = 1,
}: {
  valueInFraction: number;
  locale: string;
  numDecimals?: number;
}): string =>
  formatNumber(valueInFraction, locale, {
    style: 'percent',
    minimumFractionDigits: numDecimals,
    maximumFractionDigits: numDecimals,
  });
