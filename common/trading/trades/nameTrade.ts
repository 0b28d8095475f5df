import { findCoinInfo } from '../coins/findCoinInfo';
import { getChange } from '../quotes/offers';
import type { TradingTrade } from '../records/trades';
import type { Catalogue } from '../state/tradingSlice';

/** The tables may lack the provider or a coin later, so the trade takes their names along. */
export function nameTrade(trade: TradingTrade, catalogue: Catalogue | undefined): TradingTrade {
  if (!catalogue) return trade;
  const { fromCurrency, isFromCrypto, toCurrency, isToCrypto } = getChange(trade.data);
  const ids = [isFromCrypto && fromCurrency, isToCrypto && toCurrency].filter((id) => id !== false);
  const coins = Object.fromEntries(
    ids.flatMap((id) => {
      const info = findCoinInfo(catalogue.coins, id);
      return info ? [[id, info]] : [];
    }),
  );
  const provider = catalogue.providers[trade.tradeType][trade.data.exchange]?.companyName;
  return { ...trade, names: { provider, coins } };
}
