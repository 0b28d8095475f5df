import { injectDispatch, useServices } from '@velto-common/redux-utils';
import { useEffect } from 'react';
import { clearTradingStateThunk } from './signTrade';

/** A trade that is left half-way leaves nothing for the next one. */
export function useClearTradingStateOnUnmount(): void {
  const { dispatch } = useServices(injectDispatch);
  useEffect(() => () => void dispatch(clearTradingStateThunk()), [dispatch]);
}
