import type { AmountUnit } from './amountUnit';

/** The settings that all values on the screens follow. */
export type FormattersConfig = {
  locale: string;
  /** In lower case, such as "usd". */
  baseCurrency: string;
  bitcoinAmountUnit: AmountUnit;
  is24HourFormat: boolean;
};
