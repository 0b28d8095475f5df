import { settings } from '@korvel/settings';
import { safeParseUrl } from '@korvel/utils';
import type { LinkSource } from './types';

// Read before the first screen puts an address of its own there.
const startingUrl = globalThis.location?.href ?? '';
const RETRY_MS = 3000;

/** A page learns of no link but its own address: whoever serves it hands later ones over. */
export const linkSource: LinkSource = {
  follow(tell) {
    if (safeParseUrl(startingUrl)?.search)
      tell({ url: startingUrl, isStarting: true });
    if (!settings.linksUrl) return () => {};
    let socket: WebSocket;
    let timer: ReturnType<typeof setTimeout>;
    let isWanted = true;
    const connect = () => {
      socket = new WebSocket(settings.linksUrl);
      socket.onmessage = ({ data }) => tell({ url: String(data), isStarting: false });
      socket.onclose = () => {
        if (isWanted) timer = setTimeout(connect, RETRY_MS);
      };
    };
    connect();
    return () => {
      isWanted = false;
      clearTimeout(timer);
      socket.close();
    };
  },
};
