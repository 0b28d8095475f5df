import { useEffect, useSyncExternalStore } from 'react';
import { linkSource } from './linkSource';
import type { ReceivedLink } from './types';

// Kept outside of any screen: a link that was told twice would have the user asked twice.
let held: readonly ReceivedLink[] = [];
let tellScreen = () => {};
let isFollowing = false;

function setHeld(links: readonly ReceivedLink[]): void {
  held = links;
  tellScreen();
}

function follow(onChange: () => void): () => void {
  tellScreen = onChange;
  if (!isFollowing) linkSource.follow((link) => setHeld([...held, link]));
  isFollowing = true;
  return () => {
    tellScreen = () => {};
  };
}

/**
 * Takes in the links that open the app, each once, and holds them until it is ready for them. The app uses
 * it in one place alone.
 */
export function useReceivedLinks(isReady: boolean, open: (link: ReceivedLink) => void): void {
  const links = useSyncExternalStore(follow, () => held);
  // biome-ignore lint/correctness/useExhaustiveDependencies: what opens them may be made anew at each drawing
  useEffect(() => {
    if (!isReady || !links.length) return;
    setHeld(held.filter((link) => !links.includes(link)));
    for (const link of links) open(link);
  }, [isReady, links]);
}
