import type { Account, KorvelDevice } from '@velto-common/wallet-types';
import { expect, it } from 'vitest';
import {
  compareEarnByApyDesc,
  getEarnDeviceStatus,
  getMaxStakeAmount,
  getStakingDataForNetwork,
  getStakingLimitsByNetworkSymbol,
  getUnstakingPeriodInDays,
  selectBestCardanoPool,
} from '.';
import { areCardanoDrepIdsEqual, getCardanoAccountDrepId, isCardanoDrepIdCip129 } from './cardano';

it('keeps back what later payments cost, and only that', () => {
  const most = (symbol: 'trx' | 'eth' | 'sol' | 'btc', balance: string) =>
    getMaxStakeAmount({ symbol, balance });
  expect(['10', '6.02', '6', '4', '2000000000'].map((balance) => most('trx', balance))).toEqual([
    '9.99',
    '6.01',
    '1',
    '0',
    '1000000000',
  ]);
  expect([most('eth', '2'), most('sol', '3.5'), most('btc', '1')]).toEqual(['1.995', '3.48', '0']);
  expect(getStakingLimitsByNetworkSymbol('btc')).toBeNull();
  expect(getStakingLimitsByNetworkSymbol('thod')).toBe(getStakingLimitsByNetworkSymbol('eth'));
  expect(getStakingLimitsByNetworkSymbol('ada')?.MIN_AMOUNT_FOR_STAKING_DASHBOARD.toFixed()).toBe(
    '2',
  );
});

it('takes three days for ether to come back where the queue is unknown', () => {
  const ask = (times?: object) => getUnstakingPeriodInDays('ethereum', times);
  expect([ask(), ask({ withdrawTime: '86400', exitTime: 1 })]).toEqual([3, 3]);
  expect(ask({ withdrawTime: 86_400, exitTime: 432_000 })).toBe(6);
});

it('sorts unknown rates last', () => {
  const rates = [3, undefined, 5, null];
  expect(rates.sort(compareEarnByApyDesc((rate) => rate))).toEqual([5, 3, null, undefined]);
});

it('says first what the user can change about the device', () => {
  const status = (device: object) =>
    getEarnDeviceStatus({ available: true, type: 'acquired', ...device } as KorvelDevice);
  const features = { pin_protection: true, unlocked: false };
  expect(status({ connected: true, status: 'busy', features })).toBe('pin');
  expect(status({ connected: true, status: 'busy' })).toBe('unavailable');
  expect(status({ connected: false, status: 'busy', features })).toBe('disconnected');
  expect(status({ connected: true, status: 'available' })).toBe('connected');
});

const cardano = (staking: object) =>
  ({
    networkType: 'cardano',
    symbol: 'ada',
    formattedBalance: '64',
    misc: { staking: { isActive: false, rewards: '0', drep: null, ...staking } },
  }) as Account;

it('counts a Cardano balance as waiting only once it is delegated', () => {
  const read = (staking: object) => {
    const data = getStakingDataForNetwork(cardano(staking));
    return [data?.totalPendingStakeBalance, data?.depositedBalance, data?.canClaim];
  };
  expect(read({})).toEqual(['', '', false]);
  expect(read({ isActive: true })).toEqual(['64', '', false]);
  expect(read({ isActive: true, rewards: '3120000' })).toEqual(['', '64', true]);
});

// The same hash in both published forms, as a key and as a script (vectors of CIP-105 and CIP-129).
const KEY = 'drep1yt8p080ajks6zdnxd9z6a6q60p9sm9j5rl7tc63mfna8r6cnp4wr3';
const SCRIPT = 'drep1y08p080ajks6zdnxd9z6a6q60p9sm9j5rl7tc63mfna8r6cnn9lrk';
const OLD_KEY = 'drep1ectemlv45xsnvenfgkhwsxncfvxev4qllj7x5w6vlfc7kmd9zcs';
const OLD_KEY_HASH = 'drep_vkh1ectemlv45xsnvenfgkhwsxncfvxev4qllj7x5w6vlfc7ka27l32';
const OLD_SCRIPT = 'drep_script1ectemlv45xsnvenfgkhwsxncfvxev4qllj7x5w6vlfc7k50c2y3';

it('knows a Cardano representative in each form of its id', () => {
  expect([KEY, SCRIPT].every(isCardanoDrepIdCip129)).toBe(true);
  expect([OLD_KEY, OLD_SCRIPT, 'drep_always_abstain'].some(isCardanoDrepIdCip129)).toBe(false);
  expect([OLD_KEY, OLD_KEY_HASH].every((id) => areCardanoDrepIdsEqual(id, KEY))).toBe(true);
  expect(areCardanoDrepIdsEqual(OLD_SCRIPT, SCRIPT)).toBe(true);
  expect(areCardanoDrepIdsEqual(KEY, SCRIPT)).toBe(false);
  expect(areCardanoDrepIdsEqual('nonsense', 'rubbish')).toBe(false);
  const idOf = (drep: object) => getCardanoAccountDrepId(cardano({ drep }));
  expect(idOf({ drep_id: OLD_KEY })).toBe(KEY);
  expect(idOf({ drep_id: OLD_KEY, has_script: true })).toBe(SCRIPT);
  expect(idOf({ drep_id: 'drep_always_abstain' })).toBe('drep_always_abstain');
});

it('leaves a stake in its pool, and puts a new one where most room is', () => {
  const full = {
    id: 'pool1xflehvzad4wr6rrvf6eea65jst5af0r4k0rh4xvmnqgvkzt3xjt',
    saturation: 0.9,
    apy: 2,
  };
  const empty = {
    id: 'pool1k2qhlrrweu8fecd4hx4hn22lv00nrd3rjdxj6durax7m78q7ynu',
    saturation: 0.2,
    apy: 2,
  };
  const pools = [full, empty];
  expect(selectBestCardanoPool(pools).bech32).toBe(empty.id);
  expect(selectBestCardanoPool(pools, full.id).bech32).toBe(full.id);
  const nonsense = { id: 'pool1nonsense', saturation: 0, apy: 99 };
  expect(selectBestCardanoPool([nonsense, full]).bech32).toBe(full.id);
  expect(selectBestCardanoPool(undefined).hex).toMatch(/^[0-9a-f]{56}$/);
});
