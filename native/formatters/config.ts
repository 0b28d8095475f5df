import type { useIntl } from '@velto-native/intl';
import type { AmountUnit } from './amountUnit';

/** The settings that all values on the screens follow. */
export type FormattersConfig = {
  intl: Pick<ReturnType<typeof useIntl>, 'formatNumber'>;
  locale: string;
  /** In lower case, such as "usd". */
  baseCurrency: string;
  bitcoinAmountUnit: AmountUnit;
  is24HourFormat: boolean;
};
