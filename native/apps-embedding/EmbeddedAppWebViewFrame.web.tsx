import { Box } from '@velto-native/atoms';
import { useEffect, useRef, useState } from 'react';
import { EmbeddedAppWebViewToolbar } from './EmbeddedAppWebViewToolbar';
import { readMessage } from './events';
import { type EmbeddedAppWebViewFrameProps, FRAME_HEIGHT } from './frame';
import { isNavigationAllowed } from './target';

/** A frame of the browser: where it goes later on, nobody outside can see or stop. */
export function EmbeddedAppWebViewFrame({
  url,
  allowedOrigins,
  persistSession,
  onEvent,
}: EmbeddedAppWebViewFrameProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const [visit, setVisit] = useState(0);
  const isAllowed = isNavigationAllowed({ url, allowedOrigins });
  useEffect(() => {
    if (!isAllowed) onEvent({ type: 'navigation-blocked', url });
  }, [isAllowed, url, onEvent]);
  useEffect(() => {
    const listen = ({ source, data }: MessageEvent) => {
      if (source && source === frame.current?.contentWindow) onEvent(readMessage(data));
    };
    window.addEventListener('message', listen);
    return () => window.removeEventListener('message', listen);
  }, [onEvent]);
  return (
    <Box>
      <EmbeddedAppWebViewToolbar
        url={url}
        canGoBack={false}
        canGoForward={false}
        onReload={() => setVisit(visit + 1)}
      />
      {isAllowed && (
        <iframe
          key={visit}
          ref={frame}
          src={url}
          title={url}
          // Without an origin of its own the page stores nothing.
          sandbox={`allow-scripts allow-forms${persistSession ? ' allow-same-origin' : ''}`}
          style={{ width: '100%', height: FRAME_HEIGHT, border: 0, background: '#fff' }}
          onLoad={() => onEvent({ type: 'loaded', detail: url })}
        />
      )}
    </Box>
  );
}
