import { useIsFocused } from '@react-navigation/native';
import { fetchAndUpdateAccountThunk } from '@velto-common/account-sync';
import { useDispatch } from '@velto-common/redux-utils';
import type { AccountKey } from '@velto-common/wallet-types';
import { useEffect } from 'react';

const MINUTE_MS = 60_000;

/** Reads a stake again and again: it joins, earns and comes back with time alone, and no server tells of that. */
export function useFreshStake(accountKey: AccountKey): void {
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isFocused) return undefined;
    const read = () => dispatch(fetchAndUpdateAccountThunk({ accountKey }));
    read();
    const timer = setInterval(read, MINUTE_MS);
    return () => clearInterval(timer);
  }, [accountKey, dispatch, isFocused]);
}
