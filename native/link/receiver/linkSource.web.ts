import { settings } from '@korvel/settings';
import { safeParseUrl } from '@korvel/utils';
import type { LinkSource } from './types';

/** The address that the page was opened with: by now the first screen has put its own there. */
const getStartingUrl = (): string => performance.getEntriesByType('navigation')[0]?.name ?? '';
const RETRY_MS = 3000;

/** A page learns of no link but its own address: whoever serves it hands later ones over. */
export const linkSource: LinkSource = {
  follow(tell) {
    const startingUrl = getStartingUrl();
    if (safeParseUrl(startingUrl)?.search) tell({ url: startingUrl, isStarting: true });
    if (!settings.linksUrl) return;
    const connect = () => {
      const socket = new WebSocket(settings.linksUrl);
      socket.onmessage = ({ data }) => tell({ url: String(data), isStarting: false });
      socket.onclose = () => setTimeout(connect, RETRY_MS);
    };
    connect();
  },
};
