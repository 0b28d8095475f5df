import { createHash } from 'node:crypto';
import { settings } from '@korvel/settings';
import { allowPages, type Simulator } from '@velto-simulators/loopback';

/** Gives apps pictures from elsewhere, so that nobody there learns who looks: here a colour for each. */
export const createImageProxy = (): Simulator => ({
  http(request, response) {
    if (allowPages(request, response)) return;
    const { headers, query } = request;
    const isAllowed = headers.authorization === `Bearer ${settings.imageProxyToken}`;
    const url = query.get('url') ?? '';
    if (!isAllowed || !/^https?:/.test(url))
      return void response.writeHead(isAllowed ? 404 : 401).end();
    const hue = createHash('sha256').update(url).digest().readUInt16BE(0) % 360;
    const picture = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 96 96"><rect width="96" height="96" fill="hsl(${hue} 60% 40%)"/><circle cx="48" cy="48" r="20" fill="#fff"/></svg>`;
    response.writeHead(200, { 'content-type': 'image/svg+xml' }).end(picture);
  },
});
