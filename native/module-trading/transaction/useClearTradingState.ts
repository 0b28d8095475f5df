import { injectDispatch, useServices } from '@velto-common/redux-utils';
import { useEffect } from 'react';
import { clearTradingStateThunk } from './signTrade';

/** Whoever leaves a trade half-way leaves nothing of it for the next one. */
export function useClearTradingStateOnUnmount(): void {
  const { dispatch } = useServices(injectDispatch);
  useEffect(() => () => void dispatch(clearTradingStateThunk()), [dispatch]);
}
