import { type BrowserEnd, type InAppBrowser, writeAddress } from './types';

// A browser can't open the app's own links. In their place stands an address of the app's own origin: this
// window sees that the other one has got there, and closes it. What it shows doesn't matter, but there has to be
// something: of a page that isn't there no browser tells the address.
const RETURN_PATH = '/favicon.ico';
const LOOK_EVERY_MS = 200;

let count = 0;

function readLink(popup: Window): string | undefined {
  try {
    const { pathname, search } = popup.location;
    return pathname === RETURN_PATH
      ? (new URLSearchParams(search).get('link') ?? undefined)
      : undefined;
  } catch {
    return undefined; // still on somebody else's page, which is nobody's business
  }
}

const followWindow = (popup: Window) =>
  new Promise<BrowserEnd>((resolve) => {
    const timer = setInterval(() => {
      const link = popup.closed ? undefined : readLink(popup);
      if (!popup.closed && link === undefined) return;
      clearInterval(timer);
      popup.close();
      resolve(link === undefined ? { type: 'closed' } : { type: 'link', link });
    }, LOOK_EVERY_MS);
  });

/** Fields are set as values, never written into a page: whatever they hold stays text. */
function postForm(target: string, action: string, fields: object): void {
  const form = document.createElement('form');
  Object.assign(form, { action, method: 'POST', target });
  form.style.display = 'none';
  for (const [name, value] of Object.entries(fields)) {
    const input = document.createElement('input');
    Object.assign(input, { type: 'hidden', name, value });
    form.append(input);
  }
  document.body.append(form);
  // A field may be called "submit".
  HTMLFormElement.prototype.submit.call(form);
  form.remove();
}

export const inAppBrowser: InAppBrowser = {
  toReturnAddress: (link) =>
    `${window.location.origin}${RETURN_PATH}?link=${encodeURIComponent(link)}`,
  open() {
    const name = `velto-page-${count++}`;
    const popup = window.open('about:blank', name, 'popup,width=480,height=760');
    // What comes next is a stranger's: it must not get hold of this window.
    if (popup) popup.opener = null;
    return {
      async show({ url, method, fields }) {
        if (!popup) return { type: 'blocked' };
        if (method === 'POST') postForm(name, url, fields);
        // A form sent by its address would lose what the address says already.
        else popup.location.replace(writeAddress({ url, fields }));
        return followWindow(popup);
      },
      dismiss: () => popup?.close(),
    };
  },
};
