import { addEventListener as followNetwork } from '@react-native-community/netinfo';
import { initMessageSystemThunk } from '@velto-common/message-system';
import { useDispatch } from '@velto-common/redux-utils';
import { useEffect } from 'react';
import { AppState } from 'react-native';

const LEAST_AGE_MS = 60 * 60 * 1000;

/** Phones keep an app for weeks: a kill switch has to reach it there, too. The start asks by itself. */
export function useRefreshRemoteMessages(): void {
  const dispatch = useDispatch();
  useEffect(() => {
    let askedAt = Date.now();
    const ask = () => {
      askedAt = Date.now();
      dispatch(initMessageSystemThunk());
    };
    const { remove } = AppState.addEventListener('change', (state) => {
      if (state === 'active' && Date.now() - askedAt >= LEAST_AGE_MS) ask();
    });
    let wasOffline = false;
    const unfollow = followNetwork(({ isInternetReachable }) => {
      if (wasOffline && isInternetReachable) ask();
      if (isInternetReachable !== null) wasOffline = !isInternetReachable;
    });
    return () => {
      remove();
      unfollow();
    };
  }, [dispatch]);
}
