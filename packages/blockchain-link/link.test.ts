import { CustomError, MESSAGES, RESPONSES } from '@korvel/blockchain-link-types';
import { resolveAfter } from '@korvel/utils';
import { createAddressCache, networks, scriptToAddress } from '@korvel/utxo';
import { scriptsOfKey } from '@korvel/utxo/testing';
import { HDKey } from '@scure/bip32';
import { createKestrix } from '@velto-simulators/kestrix';
import { type Loopback, type Misdeed, startLoopback } from '@velto-simulators/loopback';
import { privateKeyToAccount } from 'viem/accounts';
import { afterAll, afterEach, beforeAll, describe, expect, it, vi } from 'vitest';
import { WebSocket } from 'ws';
import { BlockchainLink, KestrixWorker } from '.';
import { BaseWorker, type LinkWorker } from './baseWorker';
import { Requester } from './requester';
import type { KestrixAccount, KestrixToken } from './testing';

vi.stubGlobal('WebSocket', WebSocket);

const kestrix = createKestrix({ latency: 20 });
const chain = kestrix.chain('regtest');
let loopback: Loopback;
const links: BlockchainLink[] = [];
beforeAll(async () => {
  loopback = await startLoopback();
  loopback.mount('/kestrix', kestrix);
});
afterEach(() => {
  chain.isDown = false;
  chain.willBehave();
  for (const link of links.splice(0)) link.dispose();
});
afterAll(() => loopback.close());

const [first, second] = [1, 2].map((byte) => {
  const { p2wpkh } = scriptsOfKey(new Uint8Array(32).fill(byte));
  return scriptToAddress(p2wpkh, networks.regtest);
}) as [string, string];

const versions = { public: 0x045f1cf6, private: 0x045f18bc };
const root = HDKey.fromMasterSeed(new Uint8Array(32).fill(7), versions);

type Options = ConstructorParameters<typeof BlockchainLink>[0];

function connect(options: Partial<Options> = {}) {
  const link = new BlockchainLink({
    name: 'regtest',
    worker: KestrixWorker,
    server: [`${loopback.socketUrl}/kestrix/regtest`],
    timeout: 2000,
    ...options,
  });
  links.push(link);
  const heard: unknown[] = [];
  for (const event of ['connected', 'disconnected', 'block', 'notification', 'fiatRates'] as const)
    link.on(event, (payload) => heard.push(payload === undefined ? event : { event, payload }));
  return { link, heard };
}

const getInfo = (link: BlockchainLink) => link.sendMessage({ type: MESSAGES.GET_INFO });
const subscribe = (link: BlockchainLink, type: 'block' | 'mempool') =>
  link.sendMessage({ type: MESSAGES.SUBSCRIBE, payload: { type } });
describe('a worker', () => {
  class Echo extends BaseWorker<Requester> {
    protected override tryConnect = async () => new Requester();
    protected override handlers = {
      GET_BLOCK_HASH: async (_: unknown, delay: number) => {
        // Later questions are answered earlier.
        await resolveAfter(delay);
        this.post({ id: -1, type: RESPONSES.CONNECTED });
        return `${delay}`;
      },
    };
  }
  const mute = () => ({ postMessage: () => {}, onmessage: null, onerror: null });
  const broken = () => {
    const worker: LinkWorker = mute();
    setTimeout(() => worker.onerror?.({ message: 'boom', lineno: 3, filename: 'a.js' }), 0);
    return worker;
  };

  it.each([
    ['that never speaks', mute, { code: 'worker_timeout' }],
    [
      'that breaks',
      broken,
      { code: 'worker_runtime', message: 'Worker runtime error: Line 3 in a.js: boom' },
    ],
    ['that is none', () => 5 as never, { code: 'worker_invalid' }],
    ['in a thread, where there are none', 'worker.js', { code: 'worker_not_found' }],
  ])('%s fails the request', async (_, worker, error) => {
    const { link } = connect({ worker, timeout: 30 });
    await expect(getInfo(link)).rejects.toMatchObject(error);
  });

  it('answers each question to whoever asked, in any order', async () => {
    const { link, heard } = connect({ worker: () => new Echo() });
    const order: string[] = [];
    const ask = async (delay: number) => {
      const answer = await link.sendMessage({ type: MESSAGES.GET_BLOCK_HASH, payload: delay });
      order.push(answer);
      return answer;
    };
    expect(await Promise.all([ask(30), ask(1)])).toEqual(['30', '1']);
    expect(order).toEqual(['1', '30']);
    expect(heard).toEqual(['connected', 'connected']);
  });
});

describe('the indexer', () => {
  it('answers what it serves and says what it does not', async () => {
    const { link } = connect();
    expect(await getInfo(link)).toMatchObject({
      url: `${loopback.socketUrl}/kestrix/regtest`,
      name: 'Regtest',
      blockHeight: expect.any(Number),
    });
    await expect(
      link.sendMessage({ type: MESSAGES.GET_EVM_CHAIN_ID, payload: { url: '' } }),
    ).rejects.toMatchObject({
      code: 'worker_unknown_request',
      message: expect.stringContaining(MESSAGES.GET_EVM_CHAIN_ID),
    });
    await expect(
      link.sendMessage({ type: MESSAGES.GET_TRANSACTION, payload: { txid: 'none' } }),
    ).rejects.toMatchObject({
      code: 'websocket_error_message',
      message: "Transaction 'none' not found",
    });
    await expect(
      link.sendMessage({ type: MESSAGES.SUBSCRIBE, payload: { type: 'weather' } as never }),
    ).rejects.toMatchObject({ code: 'invalid_param', message: expect.stringContaining('type') });
    expect(
      await link.sendMessage({ type: MESSAGES.ESTIMATE_FEE, payload: { blocks: [1, 2000] } }),
    ).toEqual([{ feePerUnit: '4000' }, { feePerUnit: '-1' }]);
  });

  it('may start again in mid-flight: one new connection, every request settled, events go on', async () => {
    const { link, heard } = connect();
    await subscribe(link, 'block');
    const before = chain.connectionCount;

    const requests = Array.from({ length: 20 }, () =>
      getInfo(link).then(
        () => 'answered',
        () => 'failed',
      ),
    );
    await resolveAfter(5);
    chain.restart();
    expect((await Promise.all(requests)).slice(1)).toEqual(Array(19).fill('failed'));
    expect(heard).toEqual(['connected', 'disconnected']);

    // The app subscribes again when it hears of a connection.
    const subscribed = new Promise((resolve) =>
      link.once('connected', () => resolve(subscribe(link, 'block'))),
    );
    await Promise.all(Array.from({ length: 20 }, () => getInfo(link)));
    expect(await subscribed).toEqual({ subscribed: true });
    expect(chain.connectionCount).toBe(before + 1);
    const block = new Promise((resolve) => link.once('block', resolve));
    chain.mine();
    expect(await block).toMatchObject({ blockHeight: expect.any(Number), evmData: null });
  });

  it('that is away leaves no subscription behind that nobody serves', async () => {
    const { link } = connect();
    await getInfo(link);
    chain.isDown = true;
    chain.restart();
    await expect(subscribe(link, 'block')).rejects.toBeInstanceOf(CustomError);
    chain.isDown = false;
    expect(await subscribe(link, 'block')).toEqual({ subscribed: true });
    const block = new Promise((resolve) => link.once('block', resolve));
    chain.mine();
    expect(await block).toBeTruthy();
  });

  it('is left for a new connection when it has fallen silent', async () => {
    const { link, heard } = connect({ timeout: 1000 });
    await getInfo(link);
    chain.will('*', 'stall', 1);
    await expect(getInfo(link)).rejects.toThrow('does not answer');
    expect(await getInfo(link)).toMatchObject({ name: 'Regtest' });
    expect(heard).toEqual(['connected', 'disconnected', 'connected']);
  });

  it('may take long for many answers, as long as some come', async () => {
    const { link } = connect({ timeout: 600 });
    await getInfo(link);
    chain.will('getServerInfo', (info) => resolveAfter(150 * ++count, info));
    let count = 0;
    const answers = await Promise.all(Array.from({ length: 5 }, () => getInfo(link)));
    expect(answers).toHaveLength(5);
    chain.will('getBlockHash', 'stall');
    const silence = link.sendMessage({ type: MESSAGES.GET_BLOCK_HASH, payload: 1 });
    await expect(silence).rejects.toThrow('does not answer');
  });

  it('is not given up for an answer that came while the app stood still', async () => {
    const { link } = connect({ timeout: 500, pingTimeout: 400 });
    // A phone may put it to sleep again before the answer is read.
    const sleep = (times: number) => {
      for (const end = Date.now() + 1000; Date.now() < end; );
      if (times > 1) setTimeout(sleep, 1, times - 1);
    };
    const connecting = getInfo(link);
    setTimeout(sleep, 1, 3);
    await connecting;
    const waiting = getInfo(link);
    setTimeout(sleep, 1, 1);
    await waiting;
  });

  it('fails whoever still waits when the link is closed', async () => {
    const { link } = connect();
    await getInfo(link);
    const waiting = getInfo(link);
    await resolveAfter(1);
    const late = getInfo(link);
    link.dispose();
    await expect(waiting).rejects.toThrow('closed');
    await expect(late).rejects.toThrow('closed');
    await expect(getInfo(link)).rejects.toThrow('closed');
  });

  /** Subscribes an account to a server that then says all this, with 1 for the subscription's id. */
  async function listenTo(texts: string[]) {
    loopback.mount('/talker', {
      socket: (socket) =>
        socket.on('message', (raw) => {
          const { id, method } = JSON.parse(String(raw));
          const info = { name: 'Talker', network: 'regtest', decimals: 8, bestHeight: 1 };
          socket.send(JSON.stringify({ id, data: { subscribed: true, ...info } }));
          if (method !== 'subscribeAddresses') return;
          for (const text of texts) socket.send(text.replace('"id":1', `"id":"${id}"`));
        }),
    });
    const { link, heard } = connect({ server: [`${loopback.socketUrl}/talker`] });
    const used = ['a', 'b'].map((address) => ({ address, path: '', transfers: 1 }));
    const accounts = [{ descriptor: 'xpub', addresses: { used, unused: [], change: [] } }];
    const type = MESSAGES.SUBSCRIBE;
    await link.sendMessage({ type, payload: { type: 'accounts', accounts } });
    expect(await getInfo(link)).toMatchObject({ name: 'Talker' });
    return heard;
  }

  it('may talk nonsense between its answers', async () => {
    const event = '{"id":1,"data":{"address":"a","tx":{}}}';
    expect(await listenTo(['null', '5', '{', '{"id":1}', event])).toEqual(['connected']);
  });

  it('tells an account once of a transaction, however many of its addresses that touches', async () => {
    const tell = (address: string, blockHeight: number) => {
      const side = { n: 0, isAddress: true, value: '5' };
      const vout = [
        { ...side, addresses: ['a'] },
        { ...side, addresses: ['b'] },
      ];
      const tx = { txid: 't', vin: [], vout, fees: '0', value: '10', blockHeight };
      return JSON.stringify({ id: 1, data: { address, tx } });
    };
    const heard = await listenTo([tell('a', -1), tell('b', -1), tell('a', 7), tell('b', 7)]);
    const news = (blockHeight: number) => ({
      event: 'notification',
      payload: { descriptor: 'xpub', tx: expect.objectContaining({ amount: '10', blockHeight }) },
    });
    expect(heard).toEqual(['connected', news(-1), news(7)]);
  });

  it('is left when nothing was said for a while, unless somebody listens', async () => {
    const { link: idle, heard } = connect({ pingTimeout: 60 });
    const { link: listening, heard: other } = connect({ pingTimeout: 60 });
    await Promise.all([getInfo(idle), subscribe(listening, 'block')]);
    await vi.waitFor(() => expect(heard).toEqual(['connected', 'disconnected']));
    await resolveAfter(150);
    expect(other).toEqual(['connected']);
  });
});

describe('of two servers', () => {
  const bad = createKestrix();
  const worse = bad.chain('regtest');
  beforeAll(() => {
    loopback.mount('/bad', bad);
    chain.fund(first, 5000);
    chain.mine();
  });
  afterEach(() => worse.willBehave());
  const open = (options?: Partial<Options>) =>
    connect({
      ...options,
      server: ['bad', 'kestrix'].map((name) => `${loopback.socketUrl}/${name}/regtest`),
    });
  const getAccount = (link: BlockchainLink) =>
    link.sendMessage({
      type: MESSAGES.GET_ACCOUNT_INFO,
      payload: { descriptor: first, details: 'txs' },
    });
  const changed = (change: object) => (honest: object) => ({ ...honest, ...change });

  const payer = privateKeyToAccount(`0x${'33'.repeat(32)}`);
  /** With a payment that both could take, unless it is too large. */
  async function openEvm(value = 1n) {
    for (const { evmChain } of [bad, kestrix]) {
      evmChain('eth').fund(payer.address, 10n ** 18n);
      evmChain('eth').mine();
    }
    const server = ['bad', 'kestrix'].map((name) => `${loopback.socketUrl}/${name}/eth`);
    const { link } = connect({ name: 'eth', server });
    const fees = { maxFeePerGas: 10n ** 11n, maxPriorityFeePerGas: 10n ** 9n };
    const nonce = kestrix.evmChain('eth').ledger.nextNonce(payer.address);
    const payment = { chainId: 1, to: payer.address, gas: 21_000n, nonce, value, ...fees };
    return { link, hex: await payer.signTransaction(payment) };
  }

  const payment = { txid: 'a', value: '5', fees: '1', blockHeight: 5, blockTime: 1, vin: [] };
  const vout = [{ n: 0, value: '5', isAddress: true, addresses: [{}] }];

  it.each<[string, string, Misdeed]>([
    ['refuses whatever it is asked', '*', 'err'],
    ['refuses to tell of accounts', 'getAccountInfo', 'err'],
    ['hangs up', 'getAccountInfo', 'vanish'],
    ['says nothing', '*', 'stall'],
    ['says nothing of accounts', 'getAccountInfo', 'stall'],
    ['serves another coin', 'getServerInfo', changed({ network: 'btc', shortcut: 'btc' })],
    ['answers null', 'getAccountInfo', () => null],
    ['answers nothing', 'getAccountInfo', () => ({})],
    ['invents a balance', 'getAccountInfo', changed({ balance: '1e9' })],
    ['invents a balance as a number', 'getAccountInfo', changed({ balance: 7 })],
    ['tells of another account', 'getAccountInfo', changed({ address: second })],
    ['counts no transactions', 'getAccountInfo', changed({ txs: undefined })],
    ['lists half a transaction', 'getAccountInfo', changed({ transactions: [{ txid: 'a' }] })],
    ['pays no address', 'getAccountInfo', changed({ transactions: [{ ...payment, vout }] })],
  ])('the one that %s is left for the other', async (_, method, misdeed) => {
    worse.will(method, misdeed);
    const { link } = open();
    expect(await getAccount(link)).toMatchObject({ balance: '5000', history: { total: 1 } });
    const before = worse.connectionCount;
    expect(await getInfo(link)).toMatchObject({ url: expect.stringContaining('/kestrix/') });
    await getAccount(link);
    expect(worse.connectionCount).toBe(before);
  });

  it.each<[string, (one: KestrixToken) => object]>([
    ['takes the change for itself', () => ({ name: second })],
    ['sends the change where nobody looks', () => ({ path: "m/84'/1'/0'/1/3000" })],
  ])('the one that %s is left for the other', async (_, lie) => {
    const key = "m/84'/1'/0'";
    const descriptor = root.derive(key).publicExtendedKey;
    const own = createAddressCache(networks.regtest)(descriptor, 'receive').getAt(0).address;
    for (const one of [worse, chain]) one.fund(own, 7000);
    const isChange = ({ path }: KestrixToken) => path?.endsWith('/1/0');
    worse.will('getAccountInfo', (honest: KestrixAccount) => ({
      ...honest,
      tokens: honest.tokens?.map((one) => (isChange(one) ? { ...one, ...lie(one) } : one)),
    }));
    const { link } = open({ network: networks.regtest });
    const type = MESSAGES.GET_ACCOUNT_INFO;
    const payload = { descriptor, details: 'txs' } as const;
    const { addresses } = await link.sendMessage({ type, payload });
    expect(addresses?.change[0]).toMatchObject({ path: `${key}/1/0` });
    expect(await getInfo(link)).toMatchObject({ url: expect.stringContaining('/kestrix/') });
  });

  it.each<[string, 'PUSH_TRANSACTION' | 'ESTIMATE_FEE', Misdeed]>([
    ['refuses broadcasts alone', 'PUSH_TRANSACTION', 'err'],
    ['hangs up once it has the payment', 'PUSH_TRANSACTION', 'vanish'],
    ['estimates no fees', 'ESTIMATE_FEE', 'err'],
  ])('the one that %s is left for the other', async (_, name, misdeed) => {
    const { link, hex } = await openEvm();
    bad.evmChain('eth').will(name === 'ESTIMATE_FEE' ? 'estimateFee' : 'pushTransaction', misdeed);
    const payload = { hex, blocks: [1], specific: { to: payer.address } };
    const answer = await link.sendMessage({ type: MESSAGES[name], payload });
    expect(answer).toBeTruthy();
    expect(await getInfo(link)).toMatchObject({ url: expect.stringContaining('/kestrix/') });
    bad.evmChain('eth').willBehave();
  });

  it('neither gets a payment that is at fault itself, and its fault is what people read', async () => {
    const { link, hex } = await openEvm(10n ** 24n);
    const push = () => link.sendMessage({ type: MESSAGES.PUSH_TRANSACTION, payload: { hex } });
    const before = kestrix.evmChain('eth').connectionCount;
    await expect(push()).rejects.toThrow('insufficient funds');
    expect(kestrix.evmChain('eth').connectionCount).toBe(before);
    bad.evmChain('eth').will('pushTransaction', 'err', 1);
    await expect(push()).rejects.toThrow('insufficient funds');
  });

  it('neither is left for a question that both refuse', async () => {
    const { link, heard } = open();
    await subscribe(link, 'block');
    const type = MESSAGES.GET_ACCOUNT_INFO;
    const asked = link.sendMessage({ type, payload: { descriptor: 'nobody' } });
    await expect(asked).rejects.toThrow('Invalid address');
    expect(heard).toEqual(['connected']);
    worse.mine();
    await vi.waitFor(() => expect(heard).toHaveLength(2));
  });
});

describe('addresses', () => {
  const account = (descriptor: string) => ({ descriptor });

  it('of accounts and plain ones are watched together, until the last is dropped', async () => {
    const { link, heard } = connect();
    const change = (type: 'SUBSCRIBE' | 'UNSUBSCRIBE', payload: object) =>
      link.sendMessage({ type: MESSAGES[type], payload: payload as never });
    const expectToHearOf = async (paid: string[]) => {
      const isAsExpected = () =>
        expect(heard).toMatchObject(paid.map((descriptor) => ({ payload: { descriptor } })));
      heard.length = 0;
      chain.fund(first, 10_000);
      chain.fund(second, 10_000);
      await vi.waitFor(isAsExpected);
      await resolveAfter(60);
      isAsExpected();
    };
    await change('SUBSCRIBE', { type: 'accounts', accounts: [account(first)] });
    await expectToHearOf([first]);
    await change('SUBSCRIBE', { type: 'addresses', addresses: [second] });
    await expectToHearOf([first, second]);
    await change('UNSUBSCRIBE', { type: 'accounts', accounts: [account(first)] });
    await expectToHearOf([second]);
    expect(await change('UNSUBSCRIBE', { type: 'addresses' })).toEqual({ subscribed: false });
    await expectToHearOf([]);
    expect(await change('UNSUBSCRIBE', { type: 'block' })).toEqual({ subscribed: false });
  });
});

it('rates follow the currency asked for last', async () => {
  const { link, heard } = connect();
  for (const currency of ['usd', 'eur'])
    await link.sendMessage({ type: MESSAGES.SUBSCRIBE, payload: { type: 'fiatRates', currency } });
  heard.length = 0;
  chain.tellRates();
  await vi.waitFor(() => expect(heard).not.toEqual([]));
  await resolveAfter(60);
  expect(heard).toEqual([{ event: 'fiatRates', payload: { rates: { eur: 1 } } }]);
});
