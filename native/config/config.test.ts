import { expect, it } from 'vitest';
import { filterTestnetNetworks, sortNetworks } from './networks';

it.each([
  ['eth btc', 'ada eth btc'],
  ['', 'ada btc eth'],
  ['btc ada eth', 'btc ada eth'],
])('sorts networks in the order "%s", unlisted ones first', (order, expected) => {
  const networks = ['ada', 'btc', 'eth'].map((symbol) => ({ symbol }));
  const sorted = sortNetworks(networks, order.split(' ')).map(({ symbol }) => symbol);
  expect(sorted.join(' ')).toBe(expected);
});

it('leaves test networks out, and the list itself alone when they are wanted', () => {
  const symbols = ['btc', 'test', 'eth', 'tsep'] as Parameters<typeof filterTestnetNetworks>[0];
  expect(filterTestnetNetworks(symbols, false)).toEqual(['btc', 'eth']);
  expect(filterTestnetNetworks(symbols, true)).toBe(symbols);
});
