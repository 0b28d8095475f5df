import type { NetworkSymbol, NetworkType } from '@velto-networks/core';
import { getWrappedNativeAddress, isWrappedNativeToken } from '@velto-networks/ethereum';

type Entry = { isDisplayed: boolean; isDisabled: boolean };
export type WrappedNativeTokenEntries = { wrap: Entry; unwrap: Entry };

/** Which way leads where: the coin can be wrapped, and its token unwrapped. */
export function getWrappedNativeTokenEntries({
  isDevUtilsEnabled,
  isPortfolioTrackerDevice,
  isUnwrapDisabled,
  isWrapDisabled,
  networkType,
  symbol,
  tokenContract,
}: {
  isDevUtilsEnabled: boolean;
  isPortfolioTrackerDevice: boolean;
  isUnwrapDisabled: boolean;
  isWrapDisabled: boolean;
  networkType: NetworkType;
  symbol: NetworkSymbol;
  /** Absent for the network's own coin. */
  tokenContract?: string;
}): WrappedNativeTokenEntries {
  const isAble = !isPortfolioTrackerDevice && networkType === 'ethereum';
  return {
    wrap: {
      isDisplayed:
        isDevUtilsEnabled && isAble && !tokenContract && !!getWrappedNativeAddress(symbol),
      isDisabled: isWrapDisabled,
    },
    unwrap: {
      isDisplayed: isAble && isWrappedNativeToken(symbol, tokenContract),
      isDisabled: isUnwrapDisabled,
    },
  };
}
