import { startLoopback } from '@velto-simulators/loopback';
import { afterAll, afterEach, expect, it } from 'vitest';

// The settings are read once, so the service has to stand before anything is loaded.
const loopback = await startLoopback();
process.env.EXPO_PUBLIC_STAGE_URL = loopback.url;
const { createChains } = await import('@velto-simulators/chains');
const { createTradingService } = await import('@velto-simulators/services');
const chains = createChains();
const trading = createTradingService({ chains });
loopback.mount('/services/trading', trading.simulator);
const { tradeApi } = await import('./tradeApi');

const MINE = 'bc1qcr8te4kr609gcawutmrza0j4xv80jy8z306fyu';
const options = { apiKey: 'one wallet' };
const details = { returnUrl: 'korvelvelto://trading' };
const purchase = {
  receiveCurrency: 'bitcoin',
  fiatCurrency: 'eur',
  wantCrypto: false,
  fiatStringAmount: '100',
  country: 'CZ',
};

afterEach(() => trading.willBehave());
afterAll(() => loopback.close());

const unwrap = <T>(
  result: { success: true; payload: T } | { success: false; error: unknown },
): T => {
  if (!result.success) throw new Error(JSON.stringify(result.error));
  return result.payload;
};

it('buys from the offer to the coins on the chain, once', async () => {
  const [quote] = unwrap(await tradeApi.getQuotes('buy', purchase, options));
  expect(quote).toMatchObject({ fiatStringAmount: '100.00', validUntil: expect.any(Number) });
  const trade = { ...quote!, receiveAddress: MINE };
  const order = unwrap(await tradeApi.confirmTrade('buy', trade, details, options));
  await tradeApi.confirmTrade('buy', trade, details, options);
  expect(trading.orders.size).toBe(1);

  const { formAction, fields } = order.tradeForm!.form;
  const body = new URLSearchParams(fields);
  expect(await (await fetch(formAction, { method: 'POST', body })).text()).toContain(MINE);
  const done = await fetch(`${formAction}/done`, { method: 'POST', redirect: 'manual' });
  expect(done.headers.get('location')).toBe(details.returnUrl);
  const question = { orderId: order.orderId, refreshCount: 0 };
  const update = unwrap(await tradeApi.watchTrade('buy', question, options));
  expect(update).toMatchObject({ status: 'SUCCESS', payoutTxid: expect.any(String) });
  expect(chains.bitcoin('btc').ledger.entries.has(update.payoutTxid!)).toBe(true);
  // Another wallet learns nothing of it. A broken server says something else.
  const askAsStranger = () => tradeApi.watchTrade('buy', question, { apiKey: 'another wallet' });
  expect(await askAsStranger()).toMatchObject({ error: { code: 'unknown' } });
  trading.will('buy/watch', 'err');
  expect(await askAsStranger()).toMatchObject({ error: { code: 'failed' } });
});

it.each([
  ['ripple', 'xrp', 100],
  ['stellar', 'xlm', 500],
  ['bitcoin', 'btc', 0.01],
  ['ethereum', 'eth', 0.1],
  ['solana', 'sol', 1],
  ['tron', 'trx', 500],
  ['cardano', 'ada', 300],
])('waits for %s that is sold, and says where', async (cryptoCurrency, _chain, amount) => {
  const request = {
    cryptoCurrency,
    fiatCurrency: 'eur',
    amountInCrypto: true,
    cryptoStringAmount: String(amount),
  };
  const quotes = unwrap(await tradeApi.getQuotes('sell', request, options));
  const quote = quotes.find(({ exchange }) => exchange === 'kassa')!;
  expect(quote.bankAccounts).toHaveLength(3);
  const order = unwrap(await tradeApi.confirmTrade('sell', quote, details, options));
  expect(order).toMatchObject({ status: 'SEND_CRYPTO', destinationAddress: expect.any(String) });
  expect(!!order.destinationTag).toBe(['ripple', 'stellar'].includes(cryptoCurrency));
  const question = { orderId: order.orderId, refreshCount: 0 };
  expect(unwrap(await tradeApi.watchTrade('sell', question, options)).status).toBe('SEND_CRYPTO');
});

it('sees the coins come, pays out, and sends back what is not the agreed amount', async () => {
  const sell = async (paid: number): Promise<string | undefined> => {
    const request = {
      cryptoCurrency: 'bitcoin',
      fiatCurrency: 'eur',
      amountInCrypto: true,
      cryptoStringAmount: '0.01',
    };
    const quotes = unwrap(await tradeApi.getQuotes('sell', request, options));
    const quote = { ...quotes.find(({ exchange }) => exchange === 'kassa')!, refundAddress: MINE };
    const order = unwrap(await tradeApi.confirmTrade('sell', quote, details, options));
    chains.chain('btc').fund(order.destinationAddress!, paid);
    chains.chain('btc').mine();
    const question = { orderId: order.orderId, refreshCount: 0 };
    return unwrap(await tradeApi.watchTrade('sell', question, options)).status;
  };
  expect(await sell(1_000_000)).toBe('PENDING');
  expect(await sell(999_999)).toBe('REFUNDED');
});

it.each([
  ['err', 'failed'],
  ['vanish', 'offline'],
  [(): string => 'nonsense', 'failed'],
  [(): object => ({ not: 'a list' }), 'failed'],
] as const)('says why there is no answer: %s', async (misdeed, code) => {
  trading.will('buy/quotes', misdeed);
  expect(await tradeApi.getQuotes('buy', purchase, options)).toMatchObject({ error: { code } });
});

it('leaves out what is no offer, and keeps the others', async () => {
  trading.will('buy/quotes', (honest: object[]) => [
    null,
    { orderId: 'x', exchange: 'x' },
    { ...honest[0], receiveStringAmount: '1e9' },
    { ...honest[0], fiatStringAmount: -5 },
    honest[0],
  ]);
  expect(unwrap(await tradeApi.getQuotes('buy', purchase, options))).toHaveLength(1);
});
