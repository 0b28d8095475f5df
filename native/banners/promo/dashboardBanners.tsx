// What the home screen promotes. Each reports first, then acts.
import { DASHBOARD_BANNER_ZN7_URL } from '@korvel/urls';
import { useNavigation } from '@react-navigation/native';
import type { UnknownAction } from '@reduxjs/toolkit';
import { selectContextMessageContent } from '@velto-common/message-system';
import { injectDispatch, useSelector, useServices } from '@velto-common/redux-utils';
import { events, injectNativeAnalytics } from '@velto-native/analytics';
import type { IconName } from '@velto-native/icons';
import { selectLocale, Translation } from '@velto-native/intl';
import { useGetKorvelEshopCta, useOpenLink } from '@velto-native/link';
import { AppTabsRoutes, EarnStackRoutes, RootStackRoutes } from '@velto-native/navigation';
import {
  setIsDefiYieldPromoBannerClosed,
  setIsEthVaultPromoBannerClosed,
  setIsGetKorvelBannerClosed,
  setIsHolidayBannerClosed,
  setIsTradingExperiencePromoBannerClosed,
  setIsZn7PromoBannerClosed,
} from '../bannersSlice';
import { Banner } from './Banner';
import {
  DEFI_YIELD_PROMO_BANNER_IMAGE,
  ETH_VAULT_PROMO_BANNER_IMAGE,
  HOLIDAY_PROMO_BANNER_IMAGES,
  type HolidayBannerId,
  TRADING_EXPERIENCE_PROMO_BANNER_IMAGE,
  ZN7_PROMO_BANNER_IMAGE,
} from './images';

function useReportedBanner(bannerType: string, act: () => void, close: () => UnknownAction) {
  const { analytics, dispatch } = useServices(injectNativeAnalytics, injectDispatch);
  const report = (action: 'cta' | 'close') =>
    analytics.report({
      type: events.promoDashboardBannerEvent.name,
      payload: { action, bannerType },
    });
  return {
    // The report goes first, so it is already made when the action leads away from this screen.
    onPress: () => {
      report('cta');
      act();
    },
    // Takes an action creator and calls it only on the press. Creators without a payload can be
    // passed as they are, while others need a wrapper that supplies it.
    onClose: () => {
      report('close');
      dispatch(close());
    },
    testID: `@banner/${bannerType}`,
  };
}

/**
 * Marks the buttons of banners that open a link or the shop instead of a screen of the app.
 */
const EXTERNAL: IconName = 'arrowLineUpRight';

/**
 * Names the whole path, from the root over the tab to the screen, so it works from wherever the
 * navigation stands. It is a hook that returns the handler: call it while rendering, not on the
 * press.
 */
function useOpenEarn() {
  const navigation = useNavigation();
  return () =>
    navigation.navigate(RootStackRoutes.AppTabs, {
      screen: AppTabsRoutes.EarnStack,
      params: { screen: EarnStackRoutes.Earn },
    });
}

/**
 * The hooks are called within the props, which is allowed because they run unconditionally and in
 * the same order on each render: first useOpenEarn, as an argument, then useReportedBanner.
 */
export const DefiYieldPromoBanner = () => (
  <Banner
    {...useReportedBanner('defi-yield', useOpenEarn(), setIsDefiYieldPromoBannerClosed)}
    title={<Translation id="banner.defiYieldPromoBanner.title" />}
    ctaText={<Translation id="banner.defiYieldPromoBanner.button" />}
    imageSource={DEFI_YIELD_PROMO_BANNER_IMAGE}
  />
);

/**
 * Leads to the same screen as the banner above, but is reported and closed on its own.
 */
export const EthVaultPromoBanner = () => (
  <Banner
    {...useReportedBanner('eth-vault', useOpenEarn(), setIsEthVaultPromoBannerClosed)}
    title={<Translation id="banner.ethVaultPromoBanner.title" />}
    ctaText={<Translation id="banner.ethVaultPromoBanner.button" />}
    imageSource={ETH_VAULT_PROMO_BANNER_IMAGE}
  />
);

/**
 * The trading tab is told through its params to start with an exchange.
 */
export function TradingExperiencePromoBanner() {
  const navigation = useNavigation();
  const exchange = () =>
    navigation.navigate(RootStackRoutes.AppTabs, {
      screen: AppTabsRoutes.Trading,
      params: { tradingType: 'exchange' },
    });
  return (
    <Banner
      {...useReportedBanner(
        'trading-experience',
        exchange,
        setIsTradingExperiencePromoBannerClosed,
      )}
      title={<Translation id="banner.tradingExperiencePromoBanner.title" />}
      ctaText={<Translation id="banner.tradingExperiencePromoBanner.button" />}
      imageSource={TRADING_EXPERIENCE_PROMO_BANNER_IMAGE}
    />
  );
}

/**
 * The link is wrapped in a function, so it is opened by the press and not while rendering.
 */
export function KorvelZenta7PromoBanner() {
  const openLink = useOpenLink();
  return (
    <Banner
      {...useReportedBanner(
        'zn7',
        () => openLink(DASHBOARD_BANNER_ZN7_URL),
        setIsZn7PromoBannerClosed,
      )}
      title={<Translation id="banner.korvelZenta7PromoBanner.title" />}
      ctaText={<Translation id="banner.korvelZenta7PromoBanner.button" />}
      imageSource={ZN7_PROMO_BANNER_IMAGE}
      ctaIcon={EXTERNAL}
    />
  );
}

/** For those who have no device yet. */
export function NoDevicePromoBanner() {
  // The shop handler is used as it comes. Closing reports an event of its own, with a payload of
  // another shape, so useReportedBanner doesn't fit here.
  const openShop = useGetKorvelEshopCta('dashboard');
  const { analytics, dispatch } = useServices(injectNativeAnalytics, injectDispatch);
  const close = () => {
    analytics.report({
      type: events.promoNoDeviceEshopCtaEvent.name,
      payload: { origin: 'dashboard', platform: 'mobile', action: 'close' },
    });
    // Sets the flag in the banners slice, which has no action to take it back.
    dispatch(setIsGetKorvelBannerClosed());
  };
  return (
    <Banner
      title={<Translation id="moduleHome.emptyState.getKorvelCta.title" />}
      ctaText={<Translation id="moduleHome.emptyState.getKorvelCta.button" />}
      imageSource={ZN7_PROMO_BANNER_IMAGE}
      ctaIcon={EXTERNAL}
      onPress={openShop}
      onClose={close}
      testID="@banner/no-device"
    />
  );
}

/** Its words and its link come with the remote message that shows it. */
export function HolidayPromoBanner({ id }: { id: HolidayBannerId }) {
  const openLink = useOpenLink();
  const locale = useSelector(selectLocale);
  const message = useSelector((state) => selectContextMessageContent(state, id, locale));
  // Message, call to action and link may each be missing. A press without a link is then reported
  // but opens nothing.
  const link = message?.cta?.link;
  // Has to come before the early return below, because it calls hooks. The closing action is
  // wrapped, since it needs the id of this holiday banner as its payload.
  const banner = useReportedBanner(
    id,
    () => link && openLink(link),
    () => setIsHolidayBannerClosed(id),
  );
  // Without a message for this id there are no words to show, so the banner draws nothing. The
  // picture alone comes with the app, found by the same id.
  if (!message) return null;
  return (
    <Banner
      {...banner}
      title={message.content}
      ctaText={message.cta?.label}
      imageSource={HOLIDAY_PROMO_BANNER_IMAGES[id]}
      ctaIcon={EXTERNAL}
    />
  );
}
