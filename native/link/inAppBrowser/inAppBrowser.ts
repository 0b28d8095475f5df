import { createDeferred, type Deferred } from '@korvel/utils';
import { dismissBrowser, openAuthSessionAsync } from 'expo-web-browser';
import { postedPages } from './postedPages';
import { type BrowserEnd, type InAppBrowser, writeAddress } from './types';

const OWN_LINKS = 'korvelvelto://';

/**
 * The system's own browser: identity checks get the camera there, and banks can open their apps. Only a form
 * that has to be posted needs a web view, as the system's browser takes addresses alone.
 */
export const inAppBrowser: InAppBrowser = {
  toReturnAddress: (link) => link,
  open() {
    let posted: Deferred<BrowserEnd> | undefined;
    return {
      async show(page) {
        if (page.method === 'POST') {
          posted = createDeferred<BrowserEnd>();
          postedPages.show({ page, onEnd: posted.resolve });
          return posted.promise;
        }
        const result = await openAuthSessionAsync(writeAddress(page), OWN_LINKS);
        return result.type === 'success' ? { type: 'link', link: result.url } : { type: 'closed' };
      },
      dismiss() {
        if (posted) postedPages.hide();
        else Promise.resolve(dismissBrowser()).catch(() => {});
      },
    };
  },
};
