import { safeParseUrl } from '@korvel/utils';
import { Box } from '@velto-native/atoms';
import { useRef, useState } from 'react';
import { WebView } from 'react-native-webview';
import { EmbeddedAppWebViewToolbar } from './EmbeddedAppWebViewToolbar';
import { readMessage } from './events';
import { type EmbeddedAppWebViewFrameProps, FRAME_HEIGHT } from './frame';
import { isNavigationAllowed } from './target';

/** By this address a page says that it is done, with a `status`. */
const CALLBACK = 'korvelvelto://apps-embedding/callback';
const UNAUTHORIZED = 401;

/** Pages talk to whoever embeds them by `parent.postMessage`: here that is the page itself. */
const FORWARD_MESSAGES = `
  window.addEventListener('message', ({ data }) =>
    window.ReactNativeWebView.postMessage(typeof data === 'string' ? data : JSON.stringify(data)));
  true;
`;

/** The page inside of the app: it can't leave its origins, and opens no windows. */
export function EmbeddedAppWebViewFrame({
  url,
  allowedOrigins,
  persistSession,
  onEvent,
}: EmbeddedAppWebViewFrameProps) {
  const view = useRef<WebView>(null);
  const [page, setPage] = useState({ url, canGoBack: false, canGoForward: false });
  const allow = (next: string, isTopFrame?: boolean, mainDocumentURL?: string) => {
    if (next.startsWith(CALLBACK)) {
      const isDone = safeParseUrl(next)?.searchParams.get('status') === 'success';
      onEvent({ type: 'callback', status: isDone ? 'success' : 'failure', url: next });
      return false;
    }
    const isAllowed = isNavigationAllowed({
      url: next,
      isTopFrame,
      mainDocumentURL,
      allowedOrigins,
    });
    if (!isAllowed) onEvent({ type: 'navigation-blocked', url: next });
    return isAllowed;
  };
  return (
    <Box>
      <EmbeddedAppWebViewToolbar
        {...page}
        onBack={() => view.current?.goBack()}
        onForward={() => view.current?.goForward()}
        onReload={() => view.current?.reload()}
      />
      <WebView
        ref={view}
        style={{ height: FRAME_HEIGHT }}
        source={{ uri: url }}
        incognito={!persistSession}
        // The filter decides, not this list: it would hand all others to the phone.
        originWhitelist={['*']}
        nestedScrollEnabled
        injectedJavaScriptBeforeContentLoaded={FORWARD_MESSAGES}
        onShouldStartLoadWithRequest={({ url: next, isTopFrame, mainDocumentURL }) =>
          allow(next, isTopFrame, mainDocumentURL)
        }
        onNavigationStateChange={({ url: next, canGoBack, canGoForward, loading }) => {
          if (!loading && next !== page.url) onEvent({ type: 'navigated', url: next });
          setPage({ url: next, canGoBack, canGoForward });
        }}
        onLoad={({ nativeEvent }) => onEvent({ type: 'loaded', detail: nativeEvent.url })}
        onError={({ nativeEvent }) =>
          onEvent({ type: 'load-failed', detail: nativeEvent.description })
        }
        onHttpError={({ nativeEvent: { statusCode, url: from, description } }) =>
          onEvent(
            statusCode === UNAUTHORIZED
              ? { type: 'http-auth', outcome: 'refused', origin: from, detail: description }
              : { type: 'load-failed', detail: `${statusCode} ${from}` },
          )
        }
        onOpenWindow={({ nativeEvent }) =>
          onEvent({ type: 'window-open-attempt', outcome: 'denied', url: nativeEvent.targetUrl })
        }
        onMessage={({ nativeEvent }) => onEvent(readMessage(nativeEvent.data))}
      />
    </Box>
  );
}
