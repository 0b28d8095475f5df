import { expect, it } from 'vitest';
import { checkLastUsed, checkOwnAddresses } from './ownAddresses';

const derive = (chain: string, index: number) => `${chain}${index}`;

/** So many receiving addresses from the first on; those at the places named were paid. */
const list = (count: number, paid: number[]) =>
  Array.from({ length: count }, (_, index) => ({
    address: derive('receive', index),
    path: `m/84'/0'/0'/0/${index}`,
    transfers: paid.includes(index) ? 1 : 0,
  }));
const check = (unused: ReturnType<typeof list>) => () =>
  checkOwnAddresses({ change: [], used: [], unused }, derive);

it.each([
  ['was paid far behind its last address', list(51, [0, 30])],
  ['has more addresses listed than others look at', list(100, [])],
  ['lacks some behind the next free one', list(51, [0, 30]).filter((_, index) => index !== 9)],
])('takes an account that %s', (_, unused) => {
  expect(check(unused)).not.toThrow();
});

it.each([
  ['an address left out', list(51, [0, 2]).filter((_, index) => index !== 1), 'receive2'],
  ["a stranger's address", [{ ...list(1, [])[0]!, address: 'thief' }], 'thief'],
])('refuses one with %s before the next payment', (_, unused, named) => {
  expect(check(unused)).toThrow(named);
});

it.each([
  ['refuses many that nobody paid', 2000, false, true],
  ['takes many once one of the last was paid', 2000, true, false],
  ['asks for no payment to a few', 19, false, false],
])('%s', async (_, count, isPaid, isRefused) => {
  const places = Array.from({ length: count }, (_, index) => index);
  const used = list(count, places);
  const addresses = { change: [], used, unused: [] };
  const checked = checkLastUsed(addresses, derive, async () => isPaid);
  expect(await checked.then(Boolean, Boolean)).toBe(isRefused);
});
