import { useSelector } from '@velto-common/redux-utils';
import { reconnectWalletConnect, selectPendingProposal } from '@velto-common/walletconnect';
import { RootStackRoutes } from '@velto-native/navigation';
import { useEffect } from 'react';
import { AppState } from 'react-native';
import { useRequestScreen } from './useRequestScreen';

/** Shows each site that wants to be connected, and hears at once what sites have asked meanwhile. */
export function useWalletConnectNavigation(): void {
  const isSiteWaiting = useSelector(selectPendingProposal) !== undefined;
  useRequestScreen(RootStackRoutes.WalletConnectSessionPopup, isSiteWaiting ? 'open' : undefined);
  useEffect(() => {
    let wasAway = false;
    const { remove } = AppState.addEventListener('change', (state) => {
      if (state === 'active' && wasAway) void reconnectWalletConnect();
      wasAway = state !== 'active';
    });
    return remove;
  }, []);
}
