import { settings } from '@korvel/settings';
import { safeParseUrl } from '@korvel/utils';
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
import { injectNativeAnalytics } from '@velto-native/analytics';
import { selectShouldUserBeAuthenticated } from '@velto-native/biometrics';
import { type ReceivedLink, useReceivedLinks } from '@velto-native/link';
import { useEffect } from 'react';
import { selectIsAppReady } from '../appSlice';

type LinkKind = {
  isMine: (url: URL) => boolean;
  open: (link: ReceivedLink, dispatch: AppDispatch) => void;
};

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
];

/** Nothing is opened while the app starts, is locked or has been stopped. */
const selectIsOpenToLinks = (state: RootState): boolean =>
  selectIsAppReady(state) &&
  selectIsOnboardingFinished(state) &&
  !selectShouldUserBeAuthenticated(state) &&
  !selectActiveKillswitchMessage(state);

export function useOpenReceivedLinks(): void {
  const dispatch = useDispatch();
  const { analytics } = useServices(injectNativeAnalytics);
  const isReady = useSelector(selectIsOpenToLinks);
  useReceivedLinks(isReady, (link) => {
    const url = safeParseUrl(link.url);
    if (url) kinds.find(({ isMine }) => isMine(url))?.open(link, dispatch);
  });
  useEffect(() => {
    analytics.report({ type: connectPopupInitEvent.name });
  }, [analytics]);
}
