import {
  ESHOP_STORE_URL,
  HELP_CENTER_WHAT_IS_KORVEL_VELTO_URL,
  withGetKorvelCtaUtm,
} from '@korvel/urls';
import { useServices } from '@velto-common/redux-utils';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import { useCallback } from 'react';
import { useOpenLink } from './useOpenLink';

/** Opens the support chat on that page. */
export const VELTO_MOBILE_SUPPORT_URL = `${HELP_CENTER_WHAT_IS_KORVEL_VELTO_URL}#open-chat`;

/** Leads a user without a device to the shop; `origin` tells from where. */
export function useGetKorvelEshopCta(origin: 'dashboard' | 'settings'): () => void {
  const { analytics } = useServices(injectNativeAnalytics);
  const openLink = useOpenLink();
  return useCallback(() => {
    analytics.report({
      type: events.promoNoDeviceEshopCtaEvent.name,
      payload: { origin, platform: 'mobile', action: 'cta' },
    });
    openLink(withGetKorvelCtaUtm(ESHOP_STORE_URL, origin));
  }, [analytics, openLink, origin]);
}
