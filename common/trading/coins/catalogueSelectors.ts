import { createWeakMapSelector, type RootState } from '@velto-common/redux-utils';
import type { TradingCoinInfo, TradingCoins, TradingProviderInfo } from '../records/catalogue';
import type { CryptoId, TradeType } from '../records/quotes';
import { coinInfoToTradeableAsset, type TradeableAsset } from './cryptoIds';

export const selectTradingCoins = ({ trading }: RootState): TradingCoins | undefined =>
  trading.general.catalogue?.coins;

/** The service and the networks don't always agree on upper and lower case. */
export function selectTradingCoinInfoByCryptoId(
  state: RootState,
  cryptoId: CryptoId | undefined,
): TradingCoinInfo | undefined {
  const coins = selectTradingCoins(state);
  if (!coins || !cryptoId) return undefined;
  if (Object.hasOwn(coins, cryptoId)) return coins[cryptoId];
  const wanted = cryptoId.toLowerCase();
  const found = Object.keys(coins).find((id) => id.toLowerCase() === wanted);
  return found === undefined ? undefined : coins[found];
}

export function selectTradingCoinSymbolByCryptoId(
  state: RootState,
  cryptoId: CryptoId | undefined,
): string | undefined {
  const info = selectTradingCoinInfoByCryptoId(state, cryptoId);
  return info && cryptoId ? coinInfoToTradeableAsset(cryptoId, info).symbol : undefined;
}

const createSelector = createWeakMapSelector.withTypes<RootState>();

/** Coins on networks that this app has, and that aren't for tests. */
export const selectTradeableAssets = createSelector(
  [selectTradingCoins, (_state, type: TradeType) => type],
  (coins = {}, type): TradeableAsset[] =>
    Object.entries(coins)
      .filter(([, { services }]) => services[type])
      .map(([cryptoId, info]) => coinInfoToTradeableAsset(cryptoId, info))
      .filter(({ networkId }) => networkId !== undefined),
);

const NO_PROVIDERS: Record<string, TradingProviderInfo> = {};

export const selectTradingProviders = ({ trading }: RootState, type: TradeType) =>
  trading.general.catalogue?.providers[type] ?? NO_PROVIDERS;

export function selectTradingProviderByNameAndTradeType(
  state: RootState,
  name: string | undefined,
  type: TradeType,
): TradingProviderInfo | undefined {
  const providers = selectTradingProviders(state, type);
  return name !== undefined && Object.hasOwn(providers, name) ? providers[name] : undefined;
}

export const selectTradingProviderCompanyName = (
  state: RootState,
  name: string | undefined,
  type: TradeType,
): string | undefined => selectTradingProviderByNameAndTradeType(state, name, type)?.companyName;

/** Lower-case codes that some provider of this kind takes or pays, the reader's likeliest first. */
export const selectTradingFiatCurrencies = createSelector(
  [(state, type: TradeType) => selectTradingProviders(state, type)],
  (providers): string[] =>
    [
      ...new Set(Object.values(providers).flatMap(({ fiatCurrencies = [] }) => fiatCurrencies)),
    ].sort(),
);
