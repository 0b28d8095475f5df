/** A foreign page, opened as if the user had sent this form. */
export type BrowserPage = {
  url: string;
  method: 'GET' | 'POST';
  fields: Record<string, string>;
};

export type BrowserEnd =
  /** The page led to a link of this app. */
  | { type: 'link'; link: string }
  /** The user closed it. */
  | { type: 'closed' }
  /** No window could be opened: a browser allows that only right after a press. */
  | { type: 'blocked' };

export type BrowserWindow = {
  /** Resolves when the page is gone. */
  show: (page: BrowserPage) => Promise<BrowserEnd>;
  /** For a window whose page never came. */
  dismiss: () => void;
};

export type InAppBrowser = {
  /** Call it while the press is handled, before anything is awaited. */
  open: () => BrowserWindow;
  /** Under which address a page finds back to a link of this app. */
  toReturnAddress: (link: string) => string;
};

/** A form that is sent by its address. */
export function writeAddress({ url, fields }: Pick<BrowserPage, 'url' | 'fields'>): string {
  const query = new URLSearchParams(fields).toString();
  if (!query) return url;
  return `${url}${url.includes('?') ? '&' : '?'}${query}`;
}
