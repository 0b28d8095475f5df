import { useSelector } from '@velto-common/redux-utils';
import { selectIsAmountInSats } from '@velto-common/wallet-settings';
import { useFormatters } from '@velto-native/formatters';
import type { NetworkSymbol } from '@velto-networks/core';

/** Forms hold amounts as the user counts them: whole coins, or satoshis. */
export function useWriteFormAmount(symbol: NetworkSymbol) {
  const { CryptoAmountFormatter } = useFormatters();
  const isInSats = useSelector((state) => selectIsAmountInSats(state, symbol));
  return (amount: string): string =>
    CryptoAmountFormatter.format(amount, { symbol, isBalance: !isInSats }) ?? '';
}
