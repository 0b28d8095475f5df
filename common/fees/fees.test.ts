/*
 * Runs fee updates through a test store, first with mocked estimates and at the end against
 * simulated chains. Levels are written as short strings, which one helper parses into mocked
 * answers and another prints from the stored result, so that a whole list of levels can be
 * compared at a glance. Each case has its own store, and the mocks are restored after each.
 */
import { KorvelConnect } from '@korvel/connect';
import { startChains } from '@korvel/connect/testing';
import { createTestStore } from '@velto-common/redux-utils/testing';
import type { FeeLevel } from '@velto-common/wallet-types';
import type { NetworkSymbol } from '@velto-networks/core';
import { afterEach, expect, it, vi } from 'vitest';
import {
  feesReducer,
  getOrFetchRawFeeInfoThunk,
  selectAreFeesLoading,
  selectConvertedNetworkFeeInfo,
  updateFeeInfoThunk,
} from '.';
import { selectRawNetworkFeeInfo } from './feesSlice';

afterEach(() => vi.restoreAllMocks());

const INFO = { blockTime: 12, minFee: 1, maxFee: 2000, minPriorityFee: 0, dustLimit: 546 };

/** "normal 0.15" or, for EVM networks, "normal 30 2": price and the highest one. */
const read = (text: string): FeeLevel => {
  // 'normal 30 2' reads as a price of 30 and a maximum of 2. Without the third part, none of the
  // three fields for base-fee networks is set.
  const [label, feePerUnit = '', maxFeePerGas] = text.split(' ');
  return {
    label: label as FeeLevel['label'],
    feePerUnit,
    blocks: 1,
    ...(maxFeePerGas && { maxFeePerGas, baseFeePerGas: '1', maxPriorityFeePerGas: '1' }),
  };
};
/**
 * Missing or empty parts are dropped, so a level without a maximum prints as two words.
 */
const write = ({ label, feePerUnit, maxFeePerGas }: FeeLevel) =>
  [label, feePerUnit, maxFeePerGas].filter(Boolean).join(' ');

const start = () => createTestStore({ reducers: { wallet: { fees: feesReducer } } });
const answer = (levels: string[]) =>
  vi.spyOn(KorvelConnect, 'blockchainEstimateFee').mockResolvedValue({
    success: true,
    payload: { ...INFO, levels: levels.map(read) },
  });

// Each row holds the network, the levels the backend offers and those expected in the store. On
// btc and ltc the levels come out from economy to high, without 'low'. A lone 'high 7' on eth is
// kept as 'normal 7', and on etc only 'normal 1' remains, without its maximum.
it.each([
  ['btc', ['high 1.9', 'normal 0.15', 'economy 0.1', 'low 0.1'], 'economy 0.1,normal 0.2,high 2'],
  ['btc', ['high 5', 'normal 0.25'], 'normal 0.25,high 5'],
  ['ltc', ['high 1', 'normal 0.1', 'economy 0.1', 'low 0.1'], 'economy 0.1,normal 0.1,high 1'],
  ['eth', ['low 1 2', 'normal 1 3', 'high 1 4'], 'low 1 2,normal 1 3,high 1 4'],
  ['eth', ['high 7'], 'normal 7'],
  ['etc', ['low 1 2', 'normal 1 3'], 'normal 1'],
  ['xrp', ['normal 12'], 'normal 12'],
])('offers on %s what %s make', async (symbol, levels, expected) => {
  const { dispatch, getState } = start();
  answer(levels);
  const networkSymbol = symbol as NetworkSymbol;
  await dispatch(updateFeeInfoThunk({ networkSymbol })).unwrap();
  const info = selectRawNetworkFeeInfo(getState(), networkSymbol);
  expect(info?.levels.map(write).join()).toBe(expected);
});

it('keeps the last fees when the backend has none', async () => {
  const { dispatch, getState } = start();
  const symbol = 'eth' as NetworkSymbol;
  const update = () => dispatch(updateFeeInfoThunk({ networkSymbol: symbol }));
  answer(['normal 2000000000']);
  // Not awaited yet, so that the next line sees the update while it is under way.
  const updating = update();
  expect(selectAreFeesLoading(getState(), symbol)).toBe(true);
  await updating.unwrap();
  expect(selectAreFeesLoading(getState(), symbol)).toBe(false);
  const converted = selectConvertedNetworkFeeInfo(getState(), symbol);
  // 2000000000 wei are 2 gwei, and the level for the user's own fee has been added.
  expect(converted?.levels.map(write)).toEqual(['normal 2', 'custom 0']);

  answer([]);
  await expect(update().unwrap()).rejects.toThrow('No fee estimate');
  // toBe asks for the very same object: the failed update has left the stored fees alone, and the
  // selector has not converted them again.
  expect(selectConvertedNetworkFeeInfo(getState(), symbol)).toBe(converted);
  // Without a network there is nothing to look up, although the store does hold fees.
  expect(selectRawNetworkFeeInfo(getState())).toBeUndefined();
});

it('asks the backends of simulated chains, in their own units', async () => {
  const chains = await startChains();
  await KorvelConnect.init({ transports: [] });
  const { dispatch, getState } = start();
  for (const symbol of ['btc', 'eth'] as NetworkSymbol[]) {
    const info = await dispatch(getOrFetchRawFeeInfoThunk({ networkSymbol: symbol })).unwrap();
    expect(info?.levels.length).toBeGreaterThan(1);
  }
  // The first level is skipped and the second is the one checked.
  const [, normal] =
    selectConvertedNetworkFeeInfo(getState(), 'eth' as NetworkSymbol)?.levels ?? [];
  // A price in wei would be far above 1000, so this shows that the conversion to gwei took place.
  expect(Number(normal?.maxFeePerGas)).toBeLessThan(1000);
  // 21000 is the gas that a plain transfer of ether uses.
  expect(normal?.feeLimit).toBe('21000');
  KorvelConnect.dispose();
  await chains.close();
});
