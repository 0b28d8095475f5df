import { BigNumber } from '@korvel/utils';
import { useCryptoFiatConverters, useFormatters } from '@velto-native/formatters';
import type { NetworkSymbol } from '@velto-networks/core';

/** Whole coins and what they are worth, written for rows. */
export function useStakeTexts(symbol: NetworkSymbol) {
  const { BaseCurrencyAmountFormatter, CryptoAmountFormatter } = useFormatters();
  const convert = useCryptoFiatConverters({ symbol })?.convertCryptoToFiat;
  return {
    writeAmount: (amount: string): string =>
      CryptoAmountFormatter.format(amount, {
        symbol,
        isBalance: true,
        isEllipsisAppended: false,
        formatStyle: 'compact-balance',
      }) ?? '',
    writeValue: (amount: string): string | undefined =>
      convert &&
      (BaseCurrencyAmountFormatter.format(convert(new BigNumber(amount)), {}) ?? undefined),
  };
}
