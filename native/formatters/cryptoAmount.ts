import { writeDecimal } from '@korvel/utils';
import { getNetwork } from '@velto-common/wallet-config';
import { formatNetworkAmount, networkAmountToSmallestUnit } from '@velto-common/wallet-utils';
import { redactNumericalSubstring } from '@velto-native/atoms';
import type { NetworkSymbol } from '@velto-networks/core';
import { AmountUnit } from './amountUnit';
import { BigNumber } from './bigNumber';
import { formatCompactCryptoAmount } from './compactAmount';
import type { FormattersConfig } from './config';
import { makeFormatter } from './makeFormatter';
import { getUnitText } from './values';

/** Enough to tell amounts apart, and short enough for a line of text. */
export const BASE_CRYPTO_MAX_DISPLAYED_DECIMALS = 8;

const NO_BREAK_SPACE = '\u00a0';

/** By how many places the point moves from whole bitcoins to the unit. */
const unitShifts = {
  [AmountUnit.BITCOIN]: 0,
  [AmountUnit.MILLIBITCOIN]: 3,
  [AmountUnit.MICROBITCOIN]: 6,
  [AmountUnit.SATOSHI]: 8,
} satisfies Record<AmountUnit, number>;

export type CryptoAmountOptions = {
  symbol: NetworkSymbol;
  /** Whether the value is in whole coins, or else in the network's smallest unit. */
  isBalance: boolean;
  maxDisplayedDecimals?: number;
  isEllipsisAppended?: boolean;
  formatStyle?: 'compact-balance';
  /** Writes satoshis, or whole coins, whatever the user's unit is. */
  smallestUnitsOverride?: boolean;
};

const PLAIN_NUMBER = /^-?\d+(?:\.\d+)?$/;

/**
 * The amount in the unit that is shown, as plain text, or nothing when it is no number. Lists write
 * hundreds of amounts: the usual ones only get their point moved.
 */
function toShownUnit(
  value: string,
  { symbol, isBalance }: Pick<CryptoAmountOptions, 'symbol' | 'isBalance'>,
  unit: AmountUnit | undefined,
): string | null {
  if (!PLAIN_NUMBER.test(value) && new BigNumber(value).isNaN()) return null;
  if (unit === AmountUnit.SATOSHI) {
    return isBalance ? networkAmountToSmallestUnit(value, symbol) : value;
  }
  const coins = isBalance ? value : formatNetworkAmount(value, symbol);
  const isPlain = !unit && PLAIN_NUMBER.test(coins);
  return isPlain ? coins : new BigNumber(coins).shiftedBy(unitShifts[unit ?? 0]).toFixed();
}

export const prepareCryptoAmountFormatter = ({
  locale,
  bitcoinAmountUnit,
}: Pick<FormattersConfig, 'locale' | 'bitcoinAmountUnit'>) =>
  makeFormatter<string, CryptoAmountOptions, string | null>(
    (
      value,
      {
        symbol,
        isBalance,
        maxDisplayedDecimals,
        isEllipsisAppended = true,
        formatStyle,
        smallestUnitsOverride,
      },
      shouldRedactNumbers = false,
    ) => {
      const wantedUnit =
        smallestUnitsOverride === undefined
          ? bitcoinAmountUnit
          : smallestUnitsOverride
            ? AmountUnit.SATOSHI
            : AmountUnit.BITCOIN;
      const hasUnits = getNetwork(symbol).features.includes('amount-unit');
      const unit = hasUnits ? wantedUnit : undefined;
      const amount = toShownUnit(value, { symbol, isBalance }, unit);
      if (amount === null) return null;
      const text =
        formatStyle === 'compact-balance'
          ? formatCompactCryptoAmount({
              value: amount,
              locale,
              areSubunitsDisplayed: unit === AmountUnit.SATOSHI,
            })
          : writeDecimal(amount, {
              locale,
              maximumDecimals: maxDisplayedDecimals,
              isEllipsisAppended,
            });
      const written = `${text}${NO_BREAK_SPACE}${getUnitText(symbol, wantedUnit)}`;
      return shouldRedactNumbers ? redactNumericalSubstring(written) : written;
    },
    'CryptoAmountFormatter',
  );
