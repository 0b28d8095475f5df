import { useEffect, useRef, useState } from 'react';
import { linkSource } from './linkSource';
import type { ReceivedLink } from './types';

/**
 * Takes in the links that open the app, each once, and holds them until it is ready for them. The app uses
 * it in one place alone.
 */
export function useReceivedLinks(isReady: boolean, open: (link: ReceivedLink) => void): void {
  const [held, setHeld] = useState<readonly ReceivedLink[]>([]);
  const latest = useRef(open);
  latest.current = open;
  useEffect(() => linkSource.follow((link) => setHeld((links) => [...links, link])), []);
  useEffect(() => {
    if (!isReady || !held.length) return;
    setHeld((links) => links.filter((link) => !held.includes(link)));
    for (const link of held) latest.current(link);
  }, [isReady, held]);
}
