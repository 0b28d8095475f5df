import { selectAreFeesLoading, useFetchFees } from '@velto-common/fees';
import { useSelector } from '@velto-common/redux-utils';
import type { NetworkSymbol } from '@velto-networks/core';

/** Keeps a network's fees fresh while a screen works with them. */
export function useFeesFetching(options: {
  networkSymbol?: NetworkSymbol;
  isRefetchDisabled?: boolean;
}): { areFeesLoading: boolean } {
  useFetchFees(options);
  return {
    areFeesLoading: useSelector((state) => selectAreFeesLoading(state, options.networkSymbol)),
  };
}
