import { settings } from '@korvel/settings';
import { VELTO_TRADING_DEEPLINK, VELTO_TRADING_REDIRECT_DEEPLINKS } from '@korvel/urls';
import { resolveAfter, safeParseUrl } from '@korvel/utils';
import { connectPopupInitEvent } from '@velto-common/analytics';
import { selectIsOnboardingFinished } from '@velto-common/app-settings';
import { connectPopupDeeplinkThunk } from '@velto-common/connect-popup';
import { selectActiveKillswitchMessage } from '@velto-common/message-system';
import {
  type AppDispatch,
  type RootState,
  useDispatch,
  useSelector,
  useServices,
} from '@velto-common/redux-utils';
import { selectTradingTradeByOrderId } from '@velto-common/trading';
import { readPairingLink } from '@velto-common/walletconnect';
import { injectNativeAnalytics } from '@velto-native/analytics';
import { selectShouldUserBeAuthenticated } from '@velto-native/biometrics';
import { type ReceivedLink, useReceivedLinks } from '@velto-native/link';
import {
  navigationContainerRef,
  RootStackRoutes,
  TradingStackRoutes,
} from '@velto-native/navigation';
import { useEffect } from 'react';
import { useStore } from 'react-redux';
import { selectIsAppReady } from '../appSlice';
import { usePairByLink } from './usePairByLink';

type LinkKind = {
  isMine: (url: URL) => boolean;
  open: (link: ReceivedLink, dispatch: AppDispatch, getState: () => RootState) => void;
};

/** How long after the app its device may be back: only the selected wallet's trades are shown. */
const WALLET_RETURNS_MS = 10_000;
const LOOK_EVERY_MS = 250;

const isFirstScreen = () => (navigationContainerRef.getRootState()?.routes.length ?? 0) === 1;

/**
 * A phone may close the app behind a provider's page. The link at its end then leads to the trade, or to the
 * history where the wallet has none of that name. A trade that is still open takes the link by itself.
 */
async function openTrade(
  { url }: ReceivedLink,
  _: AppDispatch,
  getState: () => RootState,
): Promise<void> {
  const orderId = safeParseUrl(url)?.searchParams.get('orderId') ?? undefined;
  const find = () => selectTradingTradeByOrderId(getState(), orderId);
  const end = Date.now() + WALLET_RETURNS_MS;
  while (isFirstScreen() && !find() && Date.now() < end) await resolveAfter(LOOK_EVERY_MS);
  if (!isFirstScreen()) return;
  const trade = find();
  navigationContainerRef.navigate(
    RootStackRoutes.TradingStack,
    trade
      ? {
          screen: TradingStackRoutes.TradingHistoryDetail,
          params: { orderId: trade.data.orderId },
        }
      : { screen: TradingStackRoutes.TradingHistoryList },
  );
}

/** Each kind of link that opens the app, and who takes it. A new kind is a line here. */
const kinds: readonly LinkKind[] = [
  {
    // "korvelvelto://connect/1/?method=…", or the same below the maker's page for such apps.
    isMine: ({ protocol, host, pathname, href }) =>
      /^https?:$/.test(protocol)
        ? /\/deeplink(\/|$)/.test(pathname)
        : host === 'connect' || href.startsWith(settings.connectServiceUrl),
    open: ({ url, isStarting }, dispatch) =>
      void dispatch(connectPopupDeeplinkThunk({ url, isStarting })),
  },
  {
    isMine: ({ href }) =>
      [VELTO_TRADING_DEEPLINK, ...VELTO_TRADING_REDIRECT_DEEPLINKS].some((link) =>
        href.startsWith(link),
      ),
    open: openTrade,
  },
];

/** Nothing is opened while the app starts, is locked or has been stopped. */
const selectIsOpenToLinks = (state: RootState): boolean =>
  selectIsAppReady(state) &&
  selectIsOnboardingFinished(state) &&
  !selectShouldUserBeAuthenticated(state) &&
  !selectActiveKillswitchMessage(state);

export function useOpenReceivedLinks(): void {
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  const { analytics } = useServices(injectNativeAnalytics);
  const isReady = useSelector(selectIsOpenToLinks);
  const pair = usePairByLink();
  useReceivedLinks(isReady, (link) => {
    const pairing = readPairingLink(link.url);
    if (pairing !== undefined) return void pair(pairing, link);
    const url = safeParseUrl(link.url);
    if (url) kinds.find(({ isMine }) => isMine(url))?.open(link, dispatch, getState);
  });
  useEffect(() => {
    analytics.report({ type: connectPopupInitEvent.name });
  }, [analytics]);
}
