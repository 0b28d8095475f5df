import type { UrlOpener } from './urlOpener';

export type { UrlOpener };

// A browser would say yes to anything, and run a "javascript:" link in our own page.
const OPENED = ['http:', 'https:', 'mailto:'];

const canOpen = async (url: string) => URL.canParse(url) && OPENED.includes(new URL(url).protocol);

export const urlOpener: UrlOpener = {
  canOpen,
  async open(url) {
    if (!(await canOpen(url))) throw new Error('A browser does not open such a link');
    window.open(url, '_blank', 'noopener,noreferrer');
  },
};
