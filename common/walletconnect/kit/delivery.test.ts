import { settings } from '@korvel/settings';
import { resolveAfter } from '@korvel/utils';
import type { IWalletKit } from '@reown/walletkit';
import { type Simulator, startLoopback } from '@velto-simulators/loopback';
import {
  createSites,
  createWalletConnectRelay,
  createWalletConnectSite,
} from '@velto-simulators/walletconnect';
import { afterAll, afterEach, beforeAll, expect, it, vi } from 'vitest';
import { reconnectWalletConnect, startKit, stopKit } from './kit';

const ACCOUNT = 'eip155:1:0x9858EfFD232B4033E47d90003D41EC34EcaEda94';
const METHOD = 'personal_sign';
/** Milliseconds. */
const WRITING = 5;
const OPENING = 100;
let lookingUp = 200;
let onWrite = () => {};
let onSign = async () => {};

const relay = createWalletConnectRelay();
const sites = createSites();
const slowSites: Simulator = {
  async http(...asked) {
    await resolveAfter(lookingUp);
    return sites.simulator.http?.(...asked);
  },
};
let loopback: Awaited<ReturnType<typeof startLoopback>>;
type Site = ReturnType<typeof createWalletConnectSite>;
let openSite: (name: string) => Site;
let site: Site;
/** What the phone has stored. */
let record: string | null = null;
let end = async () => {};

/** Starts the app, whose user signs whatever is shown. */
async function start() {
  let isOver = false;
  let writes = Number.POSITIVE_INFINITY;
  const host = {
    isPhone: false,
    readRecord: async () => record,
    async writeRecord(text: string) {
      onWrite();
      if (writes-- <= 0) void end();
      await resolveAfter(WRITING);
      if (isOver) await new Promise(() => {});
      record = text;
    },
  };
  const kit = await startKit(host).kit;
  end = async () => {
    if (isOver) return;
    isOver = true;
    await stopKit();
  };
  const shown: string[] = [];
  kit.on('session_request', async ({ id, topic, params }) => {
    if (isOver) return;
    const [text] = params.request.params;
    shown.push(text);
    await onSign();
    const response = { id, jsonrpc: '2.0', result: `${text}, signed` };
    kit.respondSessionRequest({ topic, response }).catch(() => {});
  });
  return {
    kit,
    shown,
    isOver: () => isOver,
    /** The phone ends the app as it wants to store something once more. */
    endAfter(count: number) {
      writes = count;
    },
  };
}

async function connect(to: Site, kit: IWalletKit) {
  const { uri, approved } = await to.connect();
  kit.once('session_proposal', ({ id }) => {
    const eip155 = { chains: ['eip155:1'], accounts: [ACCOUNT], methods: [METHOD], events: [] };
    void kit.approveSession({ id, namespaces: { eip155 } });
  });
  await kit.pair({ uri });
  const { topic } = await approved;
  await vi.waitFor(() => expect(kit.getActiveSessions()[topic]?.acknowledged).toBe(true));
}

const heard: string[] = [];
async function ask(text: string) {
  const answer = await site.send({ chain: 'eip155:1', method: METHOD, params: [text, ACCOUNT] });
  expect(answer).toBe(`${text}, signed`);
  heard.push(text);
}

beforeAll(async () => {
  // A new start has a new library, too.
  vi.stubEnv('DISABLE_GLOBAL_CORE', 'true');
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  loopback = await startLoopback();
  loopback.mount('/relay', relay.simulator);
  loopback.mount('/sites', slowSites);
  const relayUrl = `${loopback.socketUrl}/relay`;
  Object.assign(settings, {
    buildKind: 'test',
    walletConnectRelayUrl: relayUrl,
    walletConnectSitesUrl: `${loopback.url}/sites`,
  });
  const place = { url: loopback.url, relayUrl, linkUrl: 'korvelvelto://walletconnect/wc' };
  openSite = (name) => createWalletConnectSite({ name, sites, chains: {} as never, ...place });
  site = openSite('Tideswap');
  const { kit } = await start();
  await connect(site, kit);
  await resolveAfter(20 * WRITING);
  await end();
  // Phones are asked for the link that opened the app, and messages come meanwhile.
  const getInitialURL = () => resolveAfter(OPENING);
  vi.stubGlobal('Linking', { addEventListener: () => {}, getInitialURL });
});
afterEach(() => end());
afterAll(async () => {
  await site?.simulator.close?.();
  await loopback?.close();
  vi.unstubAllGlobals();
  vi.unstubAllEnvs();
});

it.each(Array.from({ length: 10 }, (_, count) => count))(
  'answers two requests, and a later one, when the app ends after storing something %i times',
  async (count) => {
    const first = await start();
    await resolveAfter(20 * WRITING);
    first.endAfter(count);
    const texts = [`first ${count}`, `second ${count}`];
    // Of two requests in one millisecond, one in a thousand has the other's number.
    const askLater = (text: string, place: number) => resolveAfter(2 * place).then(() => ask(text));
    const asked = Promise.all(texts.map(askLater));
    await vi.waitFor(() =>
      expect(first.isOver() || texts.every((text) => heard.includes(text))).toBe(true),
    );
    await end();
    const before = [...heard];
    const { shown } = await start();
    await asked;
    await ask(`third ${count}`);
    expect(shown).toEqual([...new Set(shown)]);
    expect(shown.filter((text) => before.includes(text))).toEqual([]);
  },
);

it('hands the answer over once there is a network again', async () => {
  const { kit, shown } = await start();
  const { relayer } = kit.core;
  const { confirmOnlineStateOrThrow } = relayer;
  kit.on('session_request', ({ params }) => {
    if (params.request.params[0] !== 'offline') return;
    relayer.confirmOnlineStateOrThrow = () => Promise.reject(new Error('No internet connection'));
  });
  const asked = ask('offline');
  await vi.waitFor(() => expect(shown).toEqual(['offline']));
  await resolveAfter(20 * WRITING);
  expect(heard).not.toContain('offline');
  relayer.confirmOnlineStateOrThrow = confirmOnlineStateOrThrow;
  await asked;
  await ask('online');
  expect(shown).toEqual(['offline', 'online']);
});

it('shows the next request after one that was looked up while the app started', async () => {
  lookingUp = 1500;
  const { shown } = await start();
  await ask('early');
  lookingUp = 0;
  await ask('next');
  await ask('last');
  expect(shown).toEqual(['early', 'next', 'last']);
});

it('opens no second connection where the first one ends while a request is stored', async () => {
  const { kit, shown } = await start();
  // On a busy machine the wallet's first connection comes late, and would be taken for a second one.
  await vi.waitFor(() => expect(kit.core.relayer.connected).toBe(true));
  await resolveAfter(20 * WRITING);
  const { connectionCount } = relay.server;
  onWrite = () => {
    onWrite = () => {};
    relay.server.restart();
  };
  await ask('cut off');
  await ask('back');
  expect(shown).toEqual(['cut off', 'back']);
  // The site's and the wallet's.
  expect(relay.server.connectionCount).toBe(connectionCount + 2);
});

it('opens no second connection for an answer that is given just after the first one has ended', async () => {
  const { kit, shown } = await start();
  const { crypto, relayer } = kit.core;
  await vi.waitFor(() => expect(relayer.connected).toBe(true));
  const { signJWT } = crypto;
  // Phones need a moment before they are connected.
  crypto.signJWT = async (url) => {
    await resolveAfter(200);
    return signJWT(url);
  };
  const { connectionCount } = relay.server;
  onSign = async () => {
    onSign = async () => {};
    relay.server.restart();
    await vi.waitFor(() => expect(relayer.connected).toBe(false), { interval: 5 });
  };
  await ask('signed');
  await ask('next');
  expect(shown).toEqual(['signed', 'next']);
  // A second one would come a moment after the first.
  await resolveAfter(500);
  expect(relay.server.connectionCount).toBe(connectionCount + 2);
});

it('hears sites also if the app comes back to the front while it tries to connect', async () => {
  const { shown } = await start();
  await resolveAfter(20 * WRITING);
  relay.server.isDown = true;
  relay.server.restart();
  // Phones need a moment to have their network back.
  await resolveAfter(500);
  void reconnectWalletConnect();
  await resolveAfter(500);
  relay.server.isDown = false;
  await ask('back in front');
  expect(shown).toEqual(['back in front']);
});

it('hears the other sites after one has left while nothing got out', async () => {
  const { kit, shown } = await start();
  const leaver = openSite('Leaver');
  await connect(leaver, kit);
  const { relayer } = kit.core;
  // The library tries for a minute.
  Object.assign(relayer.publisher, { initialPublishTimeout: 100, publishTimeout: 200 });
  const { request } = relayer;
  relayer.request = async () => {
    await resolveAfter(50);
    throw new Error('No connection');
  };
  void leaver.disconnect();
  await resolveAfter(1000);
  relayer.request = request;
  await ask('after it');
  expect(shown).toEqual(['after it']);
  await vi.waitFor(() => expect(Object.keys(kit.getActiveSessions())).toHaveLength(1));
  await leaver.simulator.close?.();
});
