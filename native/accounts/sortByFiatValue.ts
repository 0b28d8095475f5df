import type { Account, AccountToken, FiatRates } from '@velto-common/wallet-types';
import { getTokenFiatBalance } from '@velto-common/wallet-utils';

/** The most valuable first; those without a price last, in the order they came. */
export function sortByFiatValue(
  tokens: readonly AccountToken[],
  account: Account,
  rates: FiatRates | undefined,
  baseCurrencyCode: string | undefined,
): readonly AccountToken[] {
  if (!rates || !baseCurrencyCode) return tokens;
  const valued = tokens.map((token) => ({
    token,
    value: getTokenFiatBalance({ accountSymbol: account.symbol, token, baseCurrencyCode, rates }),
  }));
  return valued.sort((a, b) => b.value.comparedTo(a.value) ?? 0).map(({ token }) => token);
}
