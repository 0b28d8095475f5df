import { useDispatch } from '@velto-common/redux-utils';
import { walletConnectPairThunk } from '@velto-common/walletconnect';
import { useToast } from '@velto-native/alerts';
import { Translation } from '@velto-native/intl';
import type { ReceivedLink } from '@velto-native/link';

/** Connects the site whose link has opened the app. What is wrong with it, a notice says. */
export function usePairByLink() {
  const dispatch = useDispatch();
  const { showToast } = useToast();
  return async (uri: string, { isStarting }: ReceivedLink): Promise<void> => {
    // A site may only want the app in front: its request comes by the relay.
    if (!uri) return;
    const fault = await dispatch(walletConnectPairThunk({ uri, isStarting })).unwrap();
    if (!fault) return;
    const message = <Translation id={`moduleConnectPopup.walletConnect.pair.${fault}`} />;
    showToast({ intent: 'critical', message });
  };
}
