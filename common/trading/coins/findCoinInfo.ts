import type { TradingCoinInfo, TradingCoins } from '../records/catalogue';
import type { CryptoId } from '../records/quotes';

/** The service and the networks don't always agree on upper and lower case. */
export function findCoinInfo(coins: TradingCoins, cryptoId: CryptoId): TradingCoinInfo | undefined {
  if (Object.hasOwn(coins, cryptoId)) return coins[cryptoId];
  const wanted = cryptoId.toLowerCase();
  const found = Object.keys(coins).find((id) => id.toLowerCase() === wanted);
  return found === undefined ? undefined : coins[found];
}
