import { type LinkAccountInfo, MESSAGES } from '@korvel/blockchain-link-types';
import { resolveAfter } from '@korvel/utils';
import { createAddressCache, networks } from '@korvel/utxo';
import { HDKey } from '@scure/bip32';
import { createChains } from '@velto-simulators/chains';
import { createElectrum } from '@velto-simulators/electrum';
import { createKestrix } from '@velto-simulators/kestrix';
import { type Loopback, Refusal, startLoopback } from '@velto-simulators/loopback';
import { afterAll, afterEach, beforeAll, describe, expect, it, vi } from 'vitest';
import { WebSocket } from 'ws';
import { BlockchainLink, provideByteStreams, workers } from '..';
import { openNodeStream } from '../testing';
import { addressToScripthash, blockheaderToBlockhash, btcToSat } from './conversions';
import { mostRecent } from './subscriptions';

vi.stubGlobal('WebSocket', WebSocket);
provideByteStreams(openNodeStream);

const versions = { public: 0x04b24746, private: 0x04b2430c };
const root = HDKey.fromMasterSeed(new Uint8Array(32).fill(9), versions);
const descriptor = root.derive("m/84'/0'/0'").publicExtendedKey;
const addressOf = (chain: 'receive' | 'change', place: number) =>
  createAddressCache(networks.bitcoin)(descriptor, chain).getAt(place).address;

const chains = createChains();
const chain = chains.bitcoin('btc');
const electrum = createElectrum({ chains });
let loopback: Loopback;
let tcp = '';
const links: BlockchainLink[] = [];
beforeAll(async () => {
  loopback = await startLoopback();
  loopback.mount('/electrum', electrum);
  loopback.mount('/kestrix', createKestrix({ chains }));
  tcp = `127.0.0.1:${await electrum.listen('btc')}:t`;
  // A block for each, so that there is but one order.
  for (const [chainName, place, amount] of [
    ['receive', 0, 50_000],
    ['receive', 7, 60_000],
    ['change', 3, 70_000],
    ['receive', 0, 80_000],
  ] as const) {
    chain.fund(addressOf(chainName, place), amount);
    chain.mine();
  }
  chain.fund(addressOf('receive', 2), 90_000);
});
afterEach(() => {
  electrum.willBehave();
  electrum.sendsSingleBytes = false;
  for (const link of links.splice(0)) link.dispose();
});
afterAll(() => loopback.close());

function connect(kind: 'electrum' | 'kestrix', server: string, options = {}) {
  const worker = workers[kind]!;
  const link = new BlockchainLink({ name: 'BTC', worker, server: [server], ...options });
  links.push(link);
  return link;
}
const ask = (link: BlockchainLink, type: 'GET_ACCOUNT_INFO', payload: object) =>
  link.sendMessage({ type: MESSAGES[type], payload: { descriptor, ...payload } });

/** As far as two kinds of backend can tell the same. */
const comparable = ({ history, ...info }: LinkAccountInfo) => ({
  ...info,
  history: {
    ...history,
    transactions: history.transactions?.map((one) => ({ ...one, blockTime: 0 })),
  },
});

describe('the same key has the same', () => {
  const read = async (link: BlockchainLink) => ({
    whole: comparable(await ask(link, 'GET_ACCOUNT_INFO', { details: 'txs' })),
    page: comparable(
      await ask(link, 'GET_ACCOUNT_INFO', { details: 'txids', page: 2, pageSize: 2 }),
    ).history,
    address: comparable(
      await ask(link, 'GET_ACCOUNT_INFO', {
        descriptor: addressOf('receive', 0),
        details: 'txs',
      }),
    ),
    coins: (await link.sendMessage({ type: MESSAGES.GET_ACCOUNT_UTXO, payload: descriptor }))
      .map((coin) => ({ ...coin, blockHeight: Math.max(0, coin.blockHeight) }))
      .sort((a, b) => Number(a.amount) - Number(b.amount)),
    past: (
      await link.sendMessage({
        type: MESSAGES.GET_ACCOUNT_BALANCE_HISTORY,
        payload: { descriptor, groupBy: 1 },
      })
    ).map(({ received }) => received),
  });

  it.each([
    ['over a plain connection', () => tcp, false],
    ['when bytes come one by one', () => tcp, true],
    ['over a websocket', () => `${loopback.socketUrl}/electrum/btc`, false],
  ])('through an indexer and through Electrum %s', async (_, getUrl, singly) => {
    electrum.sendsSingleBytes = singly;
    const indexer = connect('kestrix', `${loopback.socketUrl}/kestrix/btc`);
    const [theirs, ours] = await Promise.all([read(indexer), read(connect('electrum', getUrl()))]);
    expect(theirs.whole.balance).toBe('260000');
    expect(ours).toEqual(theirs);
  });
});

it('tells of blocks and payments, and again once it is back', async () => {
  const link = connect('electrum', tcp);
  const heard: { descriptor?: string; blockHeight?: number; tx?: { amount: string } }[] = [];
  link.on('notification', (news) => heard.push(news)).on('block', (block) => heard.push(block));
  const address = addressOf('receive', 12);
  const subscribe = async () => {
    await link.sendMessage({ type: MESSAGES.SUBSCRIBE, payload: { type: 'block' } });
    const { addresses } = await ask(link, 'GET_ACCOUNT_INFO', { details: 'tokenBalances' });
    const accounts = [{ descriptor, addresses }];
    return link.sendMessage({ type: MESSAGES.SUBSCRIBE, payload: { type: 'accounts', accounts } });
  };
  expect(await subscribe()).toEqual({ subscribed: true });
  expect(await subscribe()).toEqual({ subscribed: false });
  const isLost = new Promise((resolve) => link.once('disconnected', () => resolve(true)));
  electrum.restart();
  expect(await isLost).toBe(true);
  await subscribe();
  chain.fund(address, 12_345);
  await vi.waitFor(() => expect(heard).toHaveLength(1));
  expect(heard[0]).toMatchObject({ descriptor, tx: { type: 'recv', amount: '12345' } });
  chain.mine();
  await vi.waitFor(() => expect(heard.some(({ blockHeight }) => blockHeight)).toBe(true));
  await link.sendMessage({ type: MESSAGES.UNSUBSCRIBE, payload: { type: 'block' } });
  await link.sendMessage({ type: MESSAGES.UNSUBSCRIBE, payload: { type: 'accounts' } });
  heard.length = 0;
  chain.fund(address, 1000);
  chain.mine();
  await resolveAfter(50);
  expect(heard).toEqual([]);
});

it('asks once for what has not changed', async () => {
  const link = connect('electrum', tcp);
  const read = async () => {
    electrum.asked.length = 0;
    await ask(link, 'GET_ACCOUNT_INFO', { details: 'txs' });
    return electrum.asked.length;
  };
  expect(await read()).toBeGreaterThan(40);
  expect(await read()).toBe(0);
  chain.fund(addressOf('receive', 1), 5000);
  await resolveAfter(20);
  expect(await read()).toBeLessThan(12);
});

it('reads no history again after a lost connection, and believes the payments more than a sum', async () => {
  const link = connect('electrum', tcp);
  const { balance } = await ask(link, 'GET_ACCOUNT_INFO', { details: 'txs' });
  electrum.restart();
  electrum.asked.length = 0;
  electrum.will('blockchain.scripthash.get_balance', () => ({ confirmed: 9e9, unconfirmed: 0 }));
  expect(await ask(link, 'GET_ACCOUNT_INFO', { details: 'txs' })).toMatchObject({ balance });
  expect(electrum.asked).not.toContain('blockchain.transaction.get');
  expect(electrum.asked).not.toContain('blockchain.scripthash.get_history');
});

it('is there without the payments of an address that a stranger has made too busy', async () => {
  const server = `127.0.0.1:${await electrum.listen('btc')}:t`;
  const before = await ask(connect('electrum', server), 'GET_ACCOUNT_INFO', { details: 'txs' });
  const refuse = (history: unknown[]) => {
    if (history.length > 1) throw new Refusal('history too large');
    return history;
  };
  const other = `127.0.0.1:${await electrum.listen('btc')}:t`;
  electrum.will('blockchain.scripthash.get_history', refuse);
  const info = await ask(connect('electrum', other), 'GET_ACCOUNT_INFO', { details: 'txs' });
  expect(info.balance).toBe(before.balance);
  expect(info.history.total).toBeLessThan(before.history.total);
});

it('believes in many used addresses only when somebody has paid one of the last', async () => {
  const other = root.derive("m/84'/0'/2'").publicExtendedKey;
  const paid = createAddressCache(networks.bitcoin)(other, 'receive').getFirst(25);
  const txids = paid.map(({ address }) => chain.fund(address, 10_000));
  const server = `127.0.0.1:${await electrum.listen('btc')}:t`;
  const payload = { descriptor: other, details: 'txs' };
  for (const link of [
    connect('kestrix', `${loopback.socketUrl}/kestrix/btc`),
    connect('electrum', tcp),
  ])
    expect((await ask(link, 'GET_ACCOUNT_INFO', payload)).addresses?.used).toHaveLength(25);
  let invented = 0;
  electrum.will('blockchain.scripthash.get_history', (history: unknown[]) =>
    history.length || ++invented > 60 ? history : [{ tx_hash: txids[0], height: 0 }],
  );
  const told = ask(connect('electrum', server), 'GET_ACCOUNT_INFO', payload);
  await expect(told).rejects.toThrow('wrong address');
});

describe('a server', () => {
  it.each([
    ['of another chain', { genesis: '00'.repeat(32) }, 'serves another coin'],
    ['without an address', { server: ['nowhere'] }, 'Invalid electrum url'],
    ['that is away', { server: ['127.0.0.1:1:t'] }, 'ECONNREFUSED'],
  ])('%s is refused', async (_, options, message) => {
    const link = connect('electrum', tcp, options);
    await expect(link.connect()).rejects.toThrow(message);
  });

  it('that falls silent, hangs up or errs fails who waits, and nobody after them', async () => {
    const link = connect('electrum', tcp, { timeout: 200 });
    const getFee = () =>
      link.sendMessage({ type: MESSAGES.ESTIMATE_FEE, payload: { blocks: [1] } });
    for (const misdeed of ['stall', 'vanish', 'err'] as const) {
      electrum.will('blockchain.estimatefee', misdeed, 1);
      await expect(getFee()).rejects.toThrow();
      expect(await getFee()).toEqual([{ feePerUnit: '10000' }]);
    }
    electrum.will('blockchain.scripthash.get_history', () => '');
    const other = root.derive("m/84'/0'/1'").publicExtendedKey;
    const unread = ask(link, 'GET_ACCOUNT_INFO', { descriptor: other });
    await expect(unread).rejects.toThrow('nonsense');
    const raw = { type: 'raw', payload: { method: 'server.ping', params: [] } } as never;
    expect(await link.sendMessage(raw)).toBeNull();
  });
});

it('converts as the protocol has it', () => {
  expect(addressToScripthash('1A1zP1eP5QGefi2DMPTfTL5SLmv7DivfNa', networks.bitcoin)).toBe(
    '8b01df4e368ea28f8dc0423bcf7a4923e3a12d307c875e47a0cfbf90b5c39161',
  );
  const genesis = `01000000${'00'.repeat(32)}3ba3edfd7a7b12b27ac72c3e67768f617fc81bc3888a51323a9fb8aa4b1e5e4a29ab5f49ffff001d1dac2b7c`;
  expect(blockheaderToBlockhash(genesis)).toBe(
    '000000000019d6689c085ae165831e934ff763ae46a2a6c172b3f1b60a8ce26f',
  );
  expect([btcToSat(0.00001), btcToSat(-1)]).toEqual(['1000', '-100000000']);
  const at = (...heights: number[]) =>
    mostRecent(heights.map((height, place) => ({ tx_hash: String(place), height })))?.tx_hash;
  expect([at(5, 0, -1), at(5, 0), at(7, 9, 9), at()]).toEqual(['2', '1', '1', undefined]);
});
