import { createWeakMapSelector, type RootState } from '@velto-common/redux-utils';
import type { TradingCoinInfo, TradingCoins, TradingProviderInfo } from '../records/catalogue';
import type { CryptoId, TradeType } from '../records/quotes';
import { selectDeviceTradingTrades } from '../trades/tradesSlice';
import { coinInfoToTradeableAsset, type TradeableAsset } from './cryptoIds';
import { findCoinInfo } from './findCoinInfo';

export const selectTradingCoins = ({ trading }: RootState): TradingCoins | undefined =>
  trading.general.catalogue?.coins;

const createSelector = createWeakMapSelector.withTypes<RootState>();

/** A coin that the service's table lacks may still be known from the trades that were made with it. */
export const selectTradingCoinFinder = createSelector(
  [selectTradingCoins, selectDeviceTradingTrades],
  (coins = {}, trades) =>
    (cryptoId: CryptoId): TradingCoinInfo | undefined =>
      findCoinInfo(coins, cryptoId) ??
      trades.find(({ names }) => names?.coins[cryptoId])?.names?.coins[cryptoId],
);

export const selectTradingCoinInfoByCryptoId = (
  state: RootState,
  cryptoId: CryptoId | undefined,
): TradingCoinInfo | undefined => (cryptoId ? selectTradingCoinFinder(state)(cryptoId) : undefined);

export function selectTradingCoinSymbolByCryptoId(
  state: RootState,
  cryptoId: CryptoId | undefined,
): string | undefined {
  const info = selectTradingCoinInfoByCryptoId(state, cryptoId);
  return info && cryptoId ? coinInfoToTradeableAsset(cryptoId, info).symbol : undefined;
}

/** Networks that this app lacks can't be traded on, and neither can those for tests. */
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

/** Trades keep the names of their providers, for when the service's table lacks them. */
export const selectTradingProviderCompanyName = (
  state: RootState,
  name: string | undefined,
  type: TradeType,
): string | undefined =>
  selectTradingProviderByNameAndTradeType(state, name, type)?.companyName ??
  selectDeviceTradingTrades(state).find(
    ({ names, data, tradeType }) => names?.provider && data.exchange === name && tradeType === type,
  )?.names?.provider;

export const selectTradingFiatCurrencies = createSelector(
  [(state, type: TradeType) => selectTradingProviders(state, type)],
  (providers): string[] =>
    [
      ...new Set(Object.values(providers).flatMap(({ fiatCurrencies = [] }) => fiatCurrencies)),
    ].sort(),
);
