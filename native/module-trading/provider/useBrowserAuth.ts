import type { ProviderForm, TradingType } from '@velto-common/trading';
import { type BrowserWindow, inAppBrowser } from '@velto-native/link';
import { useCallback, useMemo } from 'react';
import { useTradingAnalyticReportCallback } from '../reporting';
import { useDispatchProviderConfirmationStatus } from './confirmationStatus';
import { isReturnLinkOf, isSafePage } from './links';
import { useOnForegroundCallback } from './useOnForegroundCallback';

export type BrowserStateChangeCallbacks = {
  handleBrowserOpened: () => void;
  handleBrowserClosed: () => void;
  handleBrowserSuccess: () => void;
};

export function useBrowserStateChangeCallbacks(
  type: TradingType | undefined,
): BrowserStateChangeCallbacks {
  const report = useTradingAnalyticReportCallback(type);
  const setStatus = useDispatchProviderConfirmationStatus();
  return useMemo(() => {
    const isSale = type === 'sell';
    return {
      handleBrowserOpened() {
        if (!type) return;
        if (isSale) setStatus('window_opened');
        report('webview', 'visit');
      },
      handleBrowserClosed() {
        if (isSale) setStatus('window_closed_incomplete');
      },
      handleBrowserSuccess() {
        if (isSale) setStatus('window_closed_with_success');
      },
    };
  }, [type, report, setStatus]);
}

/**
 * A page is "blocked" where a browser opens windows only right after a press: the user has to press again. It is
 * "refused" when it isn't one to send anybody to.
 */
export type ProviderPageEnd = 'success' | 'closed' | 'blocked' | 'refused';

const doNothing = () => {};

type BrowserAuthOptions = {
  type: TradingType | undefined;
  /** The callback runs once the page is gone and the app is in front again, however it went. */
  onBack?: () => unknown;
};

/**
 * A press handler calls `prepareWindow()` first, asks the service, and then calls `openPage`. Where an order is made
 * without a press, the window is left out.
 */
export function useBrowserAuth({ type, onBack = doNothing }: BrowserAuthOptions) {
  const callbacks = useBrowserStateChangeCallbacks(type);
  const { setShouldWatchForForeground } = useOnForegroundCallback(onBack);
  const openPage = useCallback(
    async ({
      form,
      returnLink,
      window = inAppBrowser.open(),
    }: {
      form: ProviderForm;
      /** The link comes from `buildTradingUrl`. */
      returnLink: string;
      window?: BrowserWindow;
    }): Promise<ProviderPageEnd> => {
      const { formAction: url, formMethod: method, fields } = form;
      if (!isSafePage(url)) {
        window.dismiss();
        return 'refused';
      }
      callbacks.handleBrowserOpened();
      const end = await window.show({ url, method, fields });
      const isSuccess = end.type === 'link' && isReturnLinkOf(end.link, returnLink);
      if (isSuccess) callbacks.handleBrowserSuccess();
      else callbacks.handleBrowserClosed();
      if (end.type === 'blocked') return 'blocked';
      // Some phones call the app active while the page still lies over it, so the watch begins only now.
      setShouldWatchForForeground(true);
      return isSuccess ? 'success' : 'closed';
    },
    [callbacks, setShouldWatchForForeground],
  );
  return { prepareWindow: inAppBrowser.open, openPage };
}

/** The service gets this address for the link of `buildTradingUrl`: browsers need another one. */
export const toReturnUrl = inAppBrowser.toReturnAddress;
