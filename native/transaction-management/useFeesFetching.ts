import {
  FEE_UPDATE_DELAY_MILLISECONDS,
  FEES_UPDATE_INTERVAL_MILLISECONDS,
  selectAreFeesLoading,
  updateFeeInfoThunk,
} from '@velto-common/fees';
import { useDispatch, useSelector } from '@velto-common/redux-utils';
import type { NetworkSymbol } from '@velto-networks/core';
import { useEffect } from 'react';

/** Keeps a network's fees fresh while a screen works with them. */
export function useFeesFetching({
  networkSymbol,
  isRefetchDisabled = false,
}: {
  networkSymbol?: NetworkSymbol;
  isRefetchDisabled?: boolean;
}): { areFeesLoading: boolean } {
  const dispatch = useDispatch();
  useEffect(() => {
    if (networkSymbol) dispatch(updateFeeInfoThunk({ networkSymbol }));
  }, [dispatch, networkSymbol]);
  useEffect(() => {
    if (!networkSymbol || isRefetchDisabled) return;
    const artificialDelay = FEE_UPDATE_DELAY_MILLISECONDS;
    const timer = setInterval(
      () => dispatch(updateFeeInfoThunk({ networkSymbol, artificialDelay })),
      FEES_UPDATE_INTERVAL_MILLISECONDS,
    );
    return () => clearInterval(timer);
  }, [dispatch, networkSymbol, isRefetchDisabled]);
  return { areFeesLoading: useSelector((state) => selectAreFeesLoading(state, networkSymbol)) };
}
