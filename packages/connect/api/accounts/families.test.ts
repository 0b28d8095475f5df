import { createDevice } from '@velto-simulators/device';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { UI_EVENTS } from '../../contract/events';
import { payloadOf, startConnect, type TestConnect } from '../../testing';
import { startFamilies } from '../../testing/families';
import type { DiscoveryProgressResponse } from './discoveryRequests';

/** The first account of eleven times "abandon" and "about", as other wallets show it. */
const FIRST = {
  ada: 'addr1qy8ac7qqy0vtulyl7wntmsxc6wex80gvcyjy33qffrhm7sh927ysx5sftuw0dlft05dz3c7revpf7jx0xnlcjz3g69mq4afdhv',
  sol: 'HAgk14JpMQLgt6rVgv7cBQFJWFto5Dqxi472uT3DKpqk',
  dsol: 'HAgk14JpMQLgt6rVgv7cBQFJWFto5Dqxi472uT3DKpqk',
  xlm: 'GB3JDWCQJCWMJ3IILWIGDTQJJC5567PGVEVXSCVPEQOTDN64VJBDQBYX',
  txlm: 'GB3JDWCQJCWMJ3IILWIGDTQJJC5567PGVEVXSCVPEQOTDN64VJBDQBYX',
};
type Symbol = keyof typeof FIRST;
const symbols = Object.keys(FIRST) as Symbol[];

let backends: Awaited<ReturnType<typeof startFamilies>>;
let test: TestConnect;
const device = createDevice();
beforeAll(async () => {
  backends = await startFamilies();
  test = await startConnect();
  test.answers.passphrase = '';
  await test.attach(device);
});
afterAll(async () => {
  device.unplug();
  test.connect.dispose();
  await backends.close();
});

it('finds the accounts of all families side by side, and a dead backend stops its own alone', async () => {
  for (const symbol of symbols) {
    const chain = backends.chains.chain(symbol);
    chain.fund(FIRST[symbol], 2_000_000_000);
    chain.mine();
  }
  const discover = async () => {
    test.messages.length = 0;
    const answer = await test.connect.discoverAccounts({
      coins: symbols.map((symbol) => ({ symbol })),
    });
    const found = test.messages
      .filter(({ type }) => type === UI_EVENTS.BUNDLE_PROGRESS)
      .map(({ payload }) => (payload as { response: DiscoveryProgressResponse }).response);
    return { ...payloadOf(answer), found };
  };
  const { found, failed } = await discover();
  expect(failed).toBe(0);
  for (const symbol of symbols) {
    const isKey = symbol === 'ada';
    const descriptor = isKey ? expect.stringMatching(/^[\da-f]{128}$/) : FIRST[symbol];
    expect(found).toContainEqual(
      expect.objectContaining({ symbol, descriptor, balance: '2000000000' }),
    );
  }

  backends.stellar.will('*', 'err');
  const second = await discover();
  expect(second.failed).toBe(2);
  expect(second.found).toContainEqual(
    expect.objectContaining({ symbol: 'xlm', failed: true, error: expect.any(String) }),
  );
  expect(second.found).toContainEqual(
    expect.objectContaining({ symbol: 'sol', balance: '2000000000' }),
  );
});
