import { getNetwork } from '@velto-common/wallet-config';
import { formatNetworkAmount } from '@velto-common/wallet-utils';
import { redactNumericalSubstring } from '@velto-native/atoms';
import type { NetworkSymbol } from '@velto-networks/core';
import { AmountUnit } from './amountUnit';
import { BigNumber } from './bigNumber';
import { formatCompactCryptoAmount } from './compactAmount';
import type { FormattersConfig } from './config';
import { writeExactNumber } from './exactNumber';
import { makeFormatter } from './makeFormatter';
import { prepareDisplaySymbolFormatter } from './values';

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
      const hasUnits = getNetwork(symbol).features.includes('amount-unit');
      const unit =
        smallestUnitsOverride === undefined
          ? bitcoinAmountUnit
          : smallestUnitsOverride
            ? AmountUnit.SATOSHI
            : AmountUnit.BITCOIN;
      const coins = new BigNumber(isBalance ? value : formatNetworkAmount(value, symbol));
      if (coins.isNaN()) return null;
      const amount = hasUnits ? coins.shiftedBy(unitShifts[unit]) : coins;
      const text =
        formatStyle === 'compact-balance'
          ? formatCompactCryptoAmount({
              value: amount.toFixed(),
              locale,
              areSubunitsDisplayed: hasUnits && unit === AmountUnit.SATOSHI,
            })
          : writeExactNumber(amount.toFixed(), {
              locale,
              maximumDecimals: maxDisplayedDecimals,
              isEllipsisAppended,
            });
      const unitText = prepareDisplaySymbolFormatter({ bitcoinAmountUnit: unit }).format(symbol);
      const written = `${text}${NO_BREAK_SPACE}${unitText}`;
      return shouldRedactNumbers ? redactNumericalSubstring(written) : written;
    },
    'CryptoAmountFormatter',
  );
