import { useWatch, yup } from '@velto-native/forms';
import type { NetworkSymbol } from '@velto-networks/core';
import type { Control } from 'react-hook-form';

/** A network without an entry is off. */
export type EnabledCoins = Partial<Record<NetworkSymbol, boolean>>;
export type CoinEnablingValues = { enabledCoins: EnabledCoins };

const hasEnabledNetwork = (coins: EnabledCoins | undefined): boolean =>
  Object.values(coins ?? {}).includes(true);

export const coinEnablingFormValidationSchema = yup.object({
  enabledCoins: yup
    .mixed<EnabledCoins>()
    .defined()
    .default({})
    .test('has-enabled-network', (coins) => hasEnabledNetwork(coins)),
});

export const getEnabledCoinsFromNetworkSymbols = (
  symbols: readonly NetworkSymbol[],
): EnabledCoins => Object.fromEntries(symbols.map((symbol) => [symbol, true]));

export const getEnabledCoinFieldName = (symbol: NetworkSymbol) => `enabledCoins.${symbol}` as const;

export const getNetworkSymbolsFromEnabledCoins = (
  coins: EnabledCoins,
  symbols: readonly NetworkSymbol[],
): NetworkSymbol[] => symbols.filter((symbol) => coins[symbol]);

/** Whether the form may be confirmed, while its user still chooses. */
export const useHasEnabledCoin = (control: Control<CoinEnablingValues>): boolean =>
  hasEnabledNetwork(useWatch({ control, name: 'enabledCoins' }));
