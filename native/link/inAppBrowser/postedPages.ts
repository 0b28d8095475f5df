import { atom, getDefaultStore } from 'jotai';
import type { BrowserEnd, BrowserPage } from './types';

type PostedPage = { page: BrowserPage; onEnd: (end: BrowserEnd) => void };

/** What `PostedPageHost` shows over the screens. */
export const postedPageAtom = atom<PostedPage | null>(null);

export const postedPages = {
  show: (shown: PostedPage) => getDefaultStore().set(postedPageAtom, shown),
  hide: () => getDefaultStore().set(postedPageAtom, null),
};
