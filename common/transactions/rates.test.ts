import type { AccountTransaction } from '@velto-common/wallet-types';
import type { NetworkSymbol } from '@velto-networks/core';
import { startLoopback } from '@velto-simulators/loopback';
import { afterAll, expect, it } from 'vitest';

// The settings are read once, so the service has to stand before anything is loaded.
const loopback = await startLoopback();
process.env.EXPO_PUBLIC_STAGE_URL = loopback.url;
const { createRatesService, getPrice } = await import('@velto-simulators/services');
const { market, requests, world } = createRatesService();
loopback.mount('/services/market', market);
const core = { ...(await import('.')), ...(await import('./transactionRates')) };
const { selectHistoricFiatRates } = await import('@velto-common/fiat-rates');
const { createWalletStore } = await import('@velto-common/discovery/testing');
const { createAccount, createTransaction } = await import('@velto-common/wallet-utils/testing');
const { getHistoricRate } = await import('@velto-common/wallet-utils');

afterAll(() => loopback.close());

const sol = 'sol' as NetworkSymbol;
const account = createAccount(sol);
const HOUR = 3600;
const NOON = Math.floor(Date.now() / 1000 / HOUR) * HOUR - 400 * 24 * HOUR;
const pay = (place: number) =>
  createTransaction(account, {
    txid: `${place}`,
    blockHeight: 100 - place,
    blockTime: NOON - place * 30 * 24 * HOUR,
  });

function start(transactions: AccountTransaction[]) {
  const initial = createWalletStore().getState();
  const store = createWalletStore({
    preloadedState: {
      ...initial,
      wallet: {
        ...initial.wallet,
        accounts: [account],
        transactions: {
          ...initial.wallet.transactions,
          transactions: { [account.key]: transactions },
        },
      },
    },
  });
  const countMissing = (currency: string) =>
    core.selectTransactionsWithMissingRates(store.getState(), currency, account.key)[0]?.txs
      .length ?? 0;
  return {
    countMissing: () => ['eur', 'usd'].map(countMissing),
    update: () =>
      store.dispatch(
        core.updateMissingTxFiatRatesThunk({ localCurrency: 'eur', accountKey: account.key }),
      ),
    rateOf: ({ blockTime }: AccountTransaction) =>
      getHistoricRate(selectHistoricFiatRates(store.getState()), `sol-eur`, blockTime),
  };
}

it('knows what payments were worth once somebody tells, asks again after a failure, and then no more', async () => {
  const transactions = [0, 1, 2].map(pay);
  const { countMissing, update, rateOf } = start(transactions);
  world.isDown = true;
  await update();
  expect(countMissing()).toEqual([3, 3]);
  world.isDown = false;
  await update();
  expect(countMissing()).toEqual([0, 0]);
  for (const transaction of transactions)
    expect(rateOf(transaction) / getPrice('solana', 'eur', transaction.blockTime)).toBeCloseTo(
      1,
      1,
    );
  requests.length = 0;
  world.isDown = true;
  await update();
  expect(requests).toEqual([]);
  expect(countMissing()).toEqual([0, 0]);
});
