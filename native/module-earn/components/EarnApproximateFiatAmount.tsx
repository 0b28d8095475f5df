import { HStack, Text } from '@velto-native/atoms';
import { BaseCurrencyAmountFormatter, useCryptoFiatConverters } from '@velto-native/formatters';
import type { NetworkSymbol } from '@velto-networks/core';
import { getApproximateFiatAmount } from './amounts';

type Props = { amount: string; symbol: NetworkSymbol; tokenContract?: string };

export function EarnApproximateFiatAmount({ amount, symbol, tokenContract }: Props) {
  const converters = useCryptoFiatConverters({ symbol, tokenContract });
  const value = getApproximateFiatAmount(amount, converters?.convertCryptoToFiat);
  if (!value) return null;
  return (
    <HStack>
      <Text variant="body-sm" color="contentSecondary">
        ≈
      </Text>
      <BaseCurrencyAmountFormatter
        variant="body-sm"
        color="contentSecondary"
        numberOfLines={1}
        symbol={symbol}
        value={value}
      />
    </HStack>
  );
}
