import { BigNumber } from '@korvel/utils';
import type { NetworkSymbol } from '@velto-networks/core';
import { isWrappedNativeToken } from '@velto-networks/ethereum';

export function getYieldDepositableBalance({
  networkSymbol,
  nativeFormattedBalance,
  vaultTokenAddress,
  matchedTokenBalance,
}: {
  networkSymbol: NetworkSymbol;
  nativeFormattedBalance: string;
  vaultTokenAddress: string;
  matchedTokenBalance?: string;
}): string {
  const held = new BigNumber(matchedTokenBalance || '0');
  return isWrappedNativeToken(networkSymbol, vaultTokenAddress)
    ? held.plus(nativeFormattedBalance || '0').toFixed()
    : held.toFixed();
}
