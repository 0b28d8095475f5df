import { allowPages, answerJson, type Simulator } from '@velto-simulators/loopback';

type Site = { origin: string; isVerified: boolean; isScam: boolean };

/** The relay's service knows which page a message came from, by the message's fingerprint. */
export function createSites() {
  const sites = new Map<string, Site>();
  const simulator: Simulator = {
    http(request, response) {
      if (allowPages(request, response)) return;
      const site = sites.get(request.path.slice(1));
      if (site) answerJson(response, site);
      else response.writeHead(404).end();
    },
  };
  const register = (message: string, { origin, isVerified, isScam }: Site) => {
    sites.set(message, { origin, isVerified, isScam });
  };
  return { simulator, register };
}
export type Sites = ReturnType<typeof createSites>;
