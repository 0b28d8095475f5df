import { asStaticSessionId } from '@korvel/connect';
import { selectHiddenTokenReasons } from '@velto-common/accounts';
import { createWalletStore } from '@velto-common/discovery/testing';
import {
  setAreHomeAssetSmallBalancesShown,
  setHomeAssetsTableGrouping,
} from '@velto-common/wallet-settings';
import type { AccountToken } from '@velto-common/wallet-types';
import { createAccount, createTransaction } from '@velto-common/wallet-utils/testing';
import type { NetworkSymbol } from '@velto-networks/core';
import { expect, it } from 'vitest';
import * as assets from '.';
import { calculateAssetsPercentage, roundShares } from './percentages';

const wallet = asStaticSessionId('wallet@device:1');
const token = (contract: string, balance: string, more = {}) =>
  ({ contract, balance, decimals: 6, standard: 'ERC20', ...more }) as AccountToken;

const first = createAccount('eth', {
  balance: '2000000000000000000',
  tokens: [
    token('0xAa', '10'),
    token('0xbb', '0'),
    token('0xcc', '5'),
    token('0xdd', '7'),
    token('0xee', '0.4'),
    token('0x11', '1', { standard: 'ERC721' }),
  ],
});
const second = createAccount('eth', {
  index: 1,
  balance: '1000000000000000000',
  tokens: [token('0xaa', '90'), token('0xbb', '0')],
});
const bitcoin = createAccount('btc', { balance: '50000000' });
const testnet = createAccount('test', { balance: '100000000' });
const unpriced = createAccount('ltc', { balance: '300000000' });
const elsewhere = createAccount('btc', { deviceState: 'other@device:1', balance: '100000000' });

const rate = (usd: number) => ({ rate: usd, usdRate: usd });
const moved = (contract: string, blockHeight = 1) =>
  createTransaction(second, {
    blockHeight,
    amount: '1',
    tokens: [
      { type: 'sent', contract, amount: '5', decimals: 6, standard: 'ERC20', from: '', to: '' },
    ],
  });

const store = createWalletStore({
  preloadedState: {
    device: {
      devices: [{ id: 'device', path: '', state: { staticSessionId: wallet } }],
      selected: { id: 'device', path: '', staticSessionId: wallet },
    },
    tokenDefinitions: {
      eth: { coin: { data: ['0xaa', '0xbb', '0xcc', '0xee'], hide: ['0xCC'], show: [] } },
    },
    wallet: {
      accounts: [first, second, bitcoin, testnet, unpriced, elsewhere],
      transactions: {
        transactions: { [second.key]: [moved('0xbb')] },
        phishing: {},
        fetchStatusDetail: {},
        loading: {},
      },
      fiat: {
        lastWeek: {},
        current: {
          'btc-usd': rate(60_000),
          'eth-usd': rate(2000),
          'eth-0xaa-usd': rate(1),
          'eth-0xcc-usd': rate(1000),
          'eth-0xee-usd': rate(1),
          'test-usd': rate(60_000),
        },
      },
    },
  },
});
const state = () => store.getState();
const keyOf = (symbol: string, contract?: string) =>
  assets.selectWalletAssetKey(state(), symbol as NetworkSymbol, contract);
const nameOf = (key: assets.WalletAssetKey | undefined) =>
  assets.selectWalletAssetContractAddress(state(), key) ??
  assets.selectWalletAssetSymbol(state(), key);

it('shares a total out, and lets nobody suffer for one without a value', () => {
  const share = (...balances: unknown[]) =>
    calculateAssetsPercentage(
      balances.map((fiatBalance) => ({ fiatBalance: fiatBalance as number })),
    ).map(({ fiatPercentage, fiatPercentageOffset }) => [fiatPercentage, fiatPercentageOffset]);
  expect(share(50, '0', '150')).toEqual([
    [25, 0],
    [0, 0],
    [75, 25],
  ]);
  expect(share(50, Number.NaN, 150)).toEqual([
    [25, 0],
    [0, 0],
    [75, 25],
  ]);
  expect(share(0, 0)).toEqual([
    [0, 0],
    [0, 0],
  ]);
});

it.each([
  { values: [53.63, 23.72, 5.51, 5.5, 5.14, 3.3, 3.2], whole: [54, 24, 6, 5, 5, 3, 3] },
  { values: [1, 1, 1], whole: [34, 33, 33] },
  { values: [999, 1, 0], whole: [100, 0, 0] },
  { values: [0, 0], whole: [0, 0] },
])('rounds shares so that they add up and keep their order: $whole', ({ values, whole }) => {
  const items = values.map((fiatBalance) => ({ fiatBalance }));
  expect(roundShares(calculateAssetsPercentage(items))).toEqual(whole);
});

it('adds up what a wallet has on each network, without hidden and unknown tokens', () => {
  const rows = assets
    .selectDeviceNetworkSymbolsWithAssets(state())
    .map((symbol) => [
      symbol,
      assets.selectAssetCryptoValue(state(), symbol),
      assets.selectAssetFiatValue(state(), symbol),
      Math.round(assets.selectAssetFiatValuePercentage(state(), symbol).fiatPercentage),
    ]);
  expect(rows).toEqual([
    ['btc', '0.5', '30000', 83],
    ['eth', '3', '6100.4', 17],
    ['ltc', '3', null, 0],
    ['test', '1', null, 0],
  ]);
});

it('counts one token over all accounts, however they spell it', () => {
  const key = keyOf('eth', '0xAA');
  expect(key).toBe(keyOf('eth', '0xaa'));
  expect(assets.selectWalletAssetAmount(state(), key)).toBe('100');
  expect(assets.selectWalletAssetAccounts(state(), key)).toEqual([first, second]);
  expect(assets.selectWalletAssetAccounts(state(), undefined)).toEqual([]);
  expect(assets.selectWalletAssetHasSpendableBalance(state(), keyOf('eth', '0xbb'))).toBe(false);
});

it('names the known tokens that totals leave out, as nobody tells their price', () => {
  const find = (known: string[]) => {
    const tokenDefinitions = { eth: { coin: { data: known, hide: [], show: [] } } };
    return assets
      .selectTokensWithoutPrice({ ...state(), tokenDefinitions })
      .map(({ contractAddress }) => contractAddress);
  };
  expect(find(['0xaa', '0xbb', '0xcc'])).toEqual([]);
  expect(find(['0xaa', '0xbb', '0xdd'])).toEqual(['0xdd']);
});

it('finds the accounts for the history of a token: those that hold it or have moved it', () => {
  const find = (contract?: string) =>
    assets.selectWalletAssetAccountKeys(state(), 'eth' as NetworkSymbol, contract);
  expect(find()).toEqual([first.key, second.key]);
  expect(find('0xcc')).toEqual([first.key]);
  expect(find('0xbb')).toEqual([second.key]);
  expect(find('0xCC')).toEqual([]);
});

it('lists assets for the home screen, flat or by network, and keeps the list until it changes', () => {
  const list = () =>
    assets
      .selectPortfolioAssetListEntries(state())
      .map((entry) => (entry.type === 'network' ? `[${entry.symbol}]` : nameOf(entry.assetKey)));
  expect(list()).toEqual(['btc', 'eth', '0xAa', '0xee', 'ltc', 'test']);
  expect(assets.selectSmallBalanceSummary(state())).toEqual({ count: 1 });
  expect(assets.selectHiddenWalletAssetKeys(state(), 'hiddenByUser').map(nameOf)).toEqual(['0xcc']);
  expect(assets.selectHiddenWalletAssetKeys(state(), 'unrecognized').map(nameOf)).toEqual(['0xdd']);
  expect(selectHiddenTokenReasons(state())).toEqual(
    new Map([
      [
        'eth',
        new Map([
          ['0xcc', 'hiddenByUser'],
          ['0xdd', 'unrecognized'],
        ]),
      ],
    ]),
  );

  store.dispatch(setAreHomeAssetSmallBalancesShown(false));
  store.dispatch(setHomeAssetsTableGrouping('networks'));
  expect(list()).toEqual([
    '[btc]',
    'btc',
    '[eth]',
    'eth',
    '0xAa',
    '[ltc]',
    'ltc',
    '[test]',
    'test',
  ]);
  const before = assets.selectPortfolioAssetListEntries(state());
  store.dispatch({ type: 'something else' });
  expect(assets.selectPortfolioAssetListEntries(state())).toBe(before);
});

it('takes no coin for a small balance that could not be read', () => {
  const unread = createAccount('btc', { balance: '0', failed: true });
  const wallet = { ...state().wallet, accounts: [unread] };
  expect(assets.selectSmallBalanceSummary({ ...state(), wallet })).toBe(undefined);
});

it('links to the explorer: a token to its page, a coin to the front page', () => {
  const link = (contract?: string) =>
    assets.selectWalletAssetExplorerUrl(state(), keyOf('eth', contract));
  expect(link('0xaa')).toMatch(/0xAa/);
  expect(link()).not.toMatch(/0x/);
});
