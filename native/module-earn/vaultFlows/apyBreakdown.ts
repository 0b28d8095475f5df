import { getApyPercent } from '@velto-common/wallet-utils';

type RewardRate = { rate?: number; token?: { symbol?: string } };

/** Writes rates as one text, such as "ETH,3.5,SSV,1.25", so that a memoised screen sees whether anything changed. */
export const getApyBreakdown = (rates: readonly RewardRate[] = []): string =>
  rates
    .flatMap(({ rate, token }) => {
      const percent = getApyPercent(rate);
      return percent !== null && token?.symbol ? [[token.symbol, percent] as const] : [];
    })
    .sort(([a], [b]) => a.localeCompare(b))
    .join();
