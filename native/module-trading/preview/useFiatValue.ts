/*
 * Converts a coin amount into a formatted amount of the user's base currency, with the price
 * looked up by network and token contract.
 */
import { BigNumber } from '@korvel/utils';
import { type CryptoId, cryptoIdToNetworkAndContractAddress } from '@velto-common/trading';
import { useCryptoFiatConverters, useFormatters } from '@velto-native/formatters';
import type { NetworkSymbol } from '@velto-networks/core';

/** Coins have no value as long as nobody knows their price. */
export function useFiatValue(cryptoId: CryptoId, amount: string): string | undefined {
  const { network, contractAddress } = cryptoIdToNetworkAndContractAddress(cryptoId);
  const { BaseCurrencyAmountFormatter } = useFormatters();
  // Hooks can't be called conditionally, so this one runs even when the id yields no network.
  const converters = useCryptoFiatConverters({
    symbol: network?.symbol ?? ('' as NetworkSymbol),
    tokenContract: contractAddress,
  });
  const value = converters?.convertCryptoToFiat(new BigNumber(amount));
  // Missing converters or a null value end as undefined, which fits the return type.
  return (value && BaseCurrencyAmountFormatter.format(value)) ?? undefined;
}
