import { BigNumber } from '@korvel/utils';
import type { NetworkSymbol } from '@velto-networks/core';
import { isWrappedNativeToken } from '@velto-networks/ethereum';

/** Whether wrapping this much leaves exactly what is kept for fees, less, or more. */
export function getWrapReserveStatus({
  amountInput,
  nativeFormattedBalance,
  reserve,
}: {
  amountInput: string;
  nativeFormattedBalance: string;
  reserve: BigNumber | string;
}): 'none' | 'kept' | 'below' {
  const amount = new BigNumber(amountInput || '0');
  const balance = new BigNumber(nativeFormattedBalance || '0');
  if (!amount.isFinite() || !balance.isFinite() || !amount.gt(0) || amount.gt(balance))
    return 'none';
  const rest = balance.minus(amount);
  if (rest.eq(reserve)) return 'kept';
  return rest.lt(reserve) ? 'below' : 'none';
}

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
