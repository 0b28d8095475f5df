import type { Chains } from '@velto-simulators/chains';
import { type Loopback, startLoopback } from '@velto-simulators/loopback';
import {
  createForeignApp,
  createImageProxy,
  createLinkOpener,
  type createScanService,
} from '@velto-simulators/services';
import {
  createSites,
  createWalletConnectRelay,
  createWalletConnectSite,
} from '@velto-simulators/walletconnect';
import { WALLET } from './testWallet';

/** The scan service knows this address for theft. */
const THIEF = '0x000000000000000000000000000000000000dEaD';

type Options = {
  loopback: Loopback;
  appUrl: string;
  chains: Chains;
  scan: ReturnType<typeof createScanService>;
};

/** Each of the other apps has an origin of its own. The phone carries links between them and Velto. */
export async function addOtherApps({ loopback, appUrl, chains, scan }: Options) {
  const links = createLinkOpener({ appUrl });
  const places: Loopback[] = [];
  const open = async (name: string, thief?: string) => {
    const place = await startLoopback();
    places.push(place);
    const linkUrl = `${loopback.url}/services/connect/deeplink/1/`;
    const app = createForeignApp({ name, chains, wallet: WALLET, linkUrl, url: place.url, thief });
    place.mount('', app.simulator);
    return app;
  };
  const foreignApp = await open('Bean House');
  const badApp = await open('Velto security check', THIEF);
  const relay = createWalletConnectRelay();
  loopback.mount('/walletconnect', relay.simulator);
  const sites = createSites();
  loopback.mount('/walletconnect-sites', sites.simulator);
  const openSite = async (name: string) => {
    const place = await startLoopback();
    places.push(place);
    const site = createWalletConnectSite({
      name,
      url: place.url,
      relayUrl: `${loopback.socketUrl}/walletconnect`,
      sites,
      chains,
      linkUrl: `${loopback.url}/services/connect/9/deeplink/wc`,
    });
    place.mount('', site.simulator);
    return site;
  };
  const site = await openSite('Tideswap');
  scan.thieves.add(THIEF.toLowerCase());
  scan.badSites.add(new URL(badApp.url).host);

  loopback.mount('/links', links.simulator);
  loopback.mount('/services/image-proxy', createImageProxy());
  loopback.mount('/services/connect', {
    ...links.opener,
    close: async () => {
      for (const place of places) await place.close();
    },
  });
  return { links, foreignApp, badApp, site, openSite, relay };
}
