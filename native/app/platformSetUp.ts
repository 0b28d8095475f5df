import { isWeb } from '@korvel/env-utils';
import { settings } from '@korvel/settings';
import { configure } from '@react-native-community/netinfo';
import { I18nManager } from 'react-native';

/** No language of the app is written from right to left, and half-mirrored screens mislead. */
export function disableRTL(): void {
  I18nManager.allowRTL(false);
  I18nManager.forceRTL(false);
}

export function configureNetInfo(): void {
  configure({
    // Our own host: nobody else need know how often a wallet is open.
    reachabilityUrl: isWeb() ? '/' : settings.dataHostUrl,
    reachabilityMethod: 'HEAD',
    // Whatever it answers, the network is there.
    reachabilityTest: async () => true,
    shouldFetchWiFiSSID: false,
  });
}
