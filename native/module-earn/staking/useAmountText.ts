import { BASE_CRYPTO_MAX_DISPLAYED_DECIMALS, useFormatters } from '@velto-native/formatters';
import type { NetworkSymbol } from '@velto-networks/core';
import { useCallback } from 'react';

/** Writes whole coins, with their unit, into a sentence. */
export function useAmountText(symbol: NetworkSymbol): (amount: string) => string {
  const { CryptoAmountFormatter } = useFormatters();
  return useCallback(
    (amount) =>
      CryptoAmountFormatter.format(amount, {
        symbol,
        isBalance: true,
        maxDisplayedDecimals: BASE_CRYPTO_MAX_DISPLAYED_DECIMALS,
        isEllipsisAppended: false,
      }) ?? '',
    [CryptoAmountFormatter, symbol],
  );
}
