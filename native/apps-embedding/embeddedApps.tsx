// The page that was chosen, inside of the app or over it.
import { Card, Text, VStack } from '@velto-native/atoms';
import { inAppBrowser } from '@velto-native/link';
import { useEffect } from 'react';
import { EmbeddedAppWebViewFrame } from './EmbeddedAppWebViewFrame';
import { type EmbeddedAppProps, useEmbeddedAppTarget } from './useEmbeddedAppTarget';

export function EmbeddedAppWebView({ target, onEvent }: EmbeddedAppProps) {
  const resolved = useEmbeddedAppTarget({ target, onEvent });
  if (!resolved) return null;
  const { url, persistSession } = resolved;
  // Another page begins with nothing of the last one.
  return (
    <EmbeddedAppWebViewFrame key={`${persistSession}:${url}`} {...resolved} onEvent={onEvent} />
  );
}

/** Of a browser of its own only its opening and its end can be seen. */
export function useSystemBrowserSession({ target, onEvent }: EmbeddedAppProps): void {
  const url = useEmbeddedAppTarget({ target, onEvent })?.url;
  useEffect(() => {
    if (!url) return;
    const browser = inAppBrowser.open();
    let isWanted = true;
    onEvent({ type: 'loaded', detail: 'the system browser was opened' });
    browser.show({ url, method: 'GET', fields: {} }).then((end) => {
      if (!isWanted) return;
      if (end.type === 'blocked')
        onEvent({ type: 'load-failed', detail: 'the browser allows no window' });
      else onEvent({ type: 'closed', detail: end.type === 'link' ? end.link : 'by the user' });
    });
    return () => {
      isWanted = false;
      browser.dismiss();
    };
  }, [url, onEvent]);
}

export function EmbeddedAppWebBrowser(props: EmbeddedAppProps) {
  useSystemBrowserSession(props);
  return (
    <Card>
      <VStack spacing="sp8">
        <Text variant="body-md-strong">Running in the system browser</Text>
        <Text variant="body-sm" color="contentSecondary">
          SFSafariViewController / Chrome Custom Tabs shows the page on top of the app. Only the
          browser opening or closing is observable — check the event log below.
        </Text>
      </VStack>
    </Card>
  );
}
