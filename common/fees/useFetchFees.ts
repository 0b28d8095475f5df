// Keeps a network's fees fresh while a screen works with them.
import { injectDispatch, useServices } from '@velto-common/redux-utils';
import type { NetworkSymbol } from '@velto-networks/core';
import { useEffect } from 'react';
import { FEE_UPDATE_DELAY_MILLISECONDS, FEES_UPDATE_INTERVAL_MILLISECONDS } from './feeConstants';
import { updateFeeInfoThunk } from './feesSlice';

type Options = { networkSymbol?: NetworkSymbol; isDisabled?: boolean };

export function useFetchFeesOnce({ networkSymbol, isDisabled = false }: Options): void {
  const { dispatch } = useServices(injectDispatch);
  useEffect(() => {
    if (networkSymbol && !isDisabled) dispatch(updateFeeInfoThunk({ networkSymbol }));
  }, [dispatch, networkSymbol, isDisabled]);
}

export function useRefetchFees({ networkSymbol, isDisabled = false }: Options): void {
  const { dispatch } = useServices(injectDispatch);
  useEffect(() => {
    if (!networkSymbol || isDisabled) return;
    const artificialDelay = FEE_UPDATE_DELAY_MILLISECONDS;
    const update = () => dispatch(updateFeeInfoThunk({ networkSymbol, artificialDelay }));
    const timer = setInterval(update, FEES_UPDATE_INTERVAL_MILLISECONDS);
    return () => clearInterval(timer);
  }, [dispatch, networkSymbol, isDisabled]);
}

export function useFetchFees({
  networkSymbol,
  isRefetchDisabled = false,
}: {
  networkSymbol?: NetworkSymbol;
  isRefetchDisabled?: boolean;
}): void {
  useFetchFeesOnce({ networkSymbol });
  useRefetchFees({ networkSymbol, isDisabled: isRefetchDisabled });
}
