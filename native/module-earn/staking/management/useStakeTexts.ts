import { BigNumber } from '@korvel/utils';
import { useSelector } from '@velto-common/redux-utils';
import { useHideFigures } from '@velto-native/atoms';
import { useCryptoFiatConverters, useFormatters } from '@velto-native/formatters';
import { selectLocale } from '@velto-native/intl';
import type { NetworkSymbol } from '@velto-networks/core';

/** Writes whole coins, and what they are worth, for rows. */
export function useStakeTexts(symbol: NetworkSymbol) {
  const { BaseCurrencyAmountFormatter, CryptoAmountFormatter } = useFormatters();
  const convert = useCryptoFiatConverters({ symbol })?.convertCryptoToFiat;
  const locale = useSelector(selectLocale);
  const hide = useHideFigures();
  return {
    /** Days are written without their year: all lie within a year or so. */
    writeDay: (time: number): string =>
      new Intl.DateTimeFormat(locale, {
        month: 'short',
        day: 'numeric',
        numberingSystem: 'latn',
      }).format(time),
    writeAmount: (amount: string): string =>
      hide(
        CryptoAmountFormatter.format(amount, {
          symbol,
          isBalance: true,
          isEllipsisAppended: false,
          formatStyle: 'compact-balance',
        }) ?? '',
      ),
    writeValue: (amount: string): string | undefined =>
      convert &&
      (BaseCurrencyAmountFormatter.format(convert(new BigNumber(amount)), {}) ?? undefined),
  };
}
