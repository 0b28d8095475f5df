import { BigNumber } from '@korvel/utils';
import { useCryptoFiatConverters, useFormatters } from '@velto-native/formatters';
import type { NetworkSymbol } from '@velto-networks/core';
import { useAmountText } from '../useAmountText';

/** Whole coins and what they are worth, written for rows. */
export function useStakeTexts(symbol: NetworkSymbol) {
  const { BaseCurrencyAmountFormatter } = useFormatters();
  const convert = useCryptoFiatConverters({ symbol })?.convertCryptoToFiat;
  return {
    writeAmount: useAmountText(symbol),
    writeValue: (amount: string): string | undefined =>
      convert &&
      (BaseCurrencyAmountFormatter.format(convert(new BigNumber(amount)), {}) ?? undefined),
  };
}
