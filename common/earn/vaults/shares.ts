// Shares are converted into the token that their vault holds. Nothing is ever rounded up.
import { BigNumber } from '@korvel/utils';
import type { YieldOpportunity } from '@velto-common/earn-staking-api';
import type { NetworkSymbol } from '@velto-networks/core';
import { doTokensMatch, type MatchedToken } from './vaults';

/**
 * Cuts the surplus decimals off: 1.239 with 2 decimals becomes 1.23, so a converted balance never
 * exceeds what the shares are worth.
 */
const roundDown = (amount: BigNumber, decimals: number): string =>
  amount.decimalPlaces(decimals, BigNumber.ROUND_DOWN).toFixed();

type PricePerShareState = NonNullable<YieldOpportunity['state']>['pricePerShareState'];

export function getConvertedOutputTokenBalanceToInputTokenAmount({
  networkSymbol,
  token,
  outputToken,
  outputTokenBalance,
  pricePerShareState: state,
}: {
  networkSymbol: NetworkSymbol;
  token: MatchedToken;
  outputToken: MatchedToken;
  outputTokenBalance: string | undefined;
  pricePerShareState: PricePerShareState;
}): string {
  // An undefined or empty balance counts as nothing held.
  if (!outputTokenBalance) return '0';
  const isSame = (firstToken: MatchedToken, secondToken: MatchedToken) =>
    doTokensMatch({ networkSymbol, firstToken, secondToken });
  // When both are the same token there is nothing to convert, and the balance goes back as it
  // came, without rounding.
  if (isSame(outputToken, token)) return outputTokenBalance;
  // The price counts only if it leads from exactly these shares to exactly this token. Otherwise
  // the answer is '0', which a caller can't tell from an empty balance.
  if (!state || !isSame(state.shareToken, outputToken) || !isSame(state.quoteToken, token))
    return '0';
  // 500 shares at a price of 1.03 make 515.
  return roundDown(new BigNumber(outputTokenBalance).times(state.price), token.decimals);
}
