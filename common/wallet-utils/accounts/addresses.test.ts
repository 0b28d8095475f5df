import { expect, it } from 'vitest';
import { checkIsAddressNotUsedNotChecksummed, isTaprootAddress } from './addresses';

const TAPROOT = 'bc1p0xlxvlhemja6c4dqv22uapctqupfhlxm9h8z3k2e72q4k9hcz7vqzk5jj0';
const SEGWIT = 'bc1qw508d6qejxtdg4y5r3zarvary0c5xw7kv8f3t4';

it('tells a taproot address from others', () => {
  expect([TAPROOT, TAPROOT.toUpperCase(), SEGWIT, `${TAPROOT}q`, ''].map(isTaprootAddress)).toEqual(
    [true, true, false, false, false],
  );
});

it('asks to look twice at an unused EVM address without a checksum', () => {
  const checksummed = '0x5aAeb6053F3E94C9b9A09f33669435E7Ef1BeAed';
  const set: unknown[] = [];
  const check = (address: string, total: number) =>
    checkIsAddressNotUsedNotChecksummed(
      address,
      { history: { total } },
      (value) => set.push(value),
      (value) => set.push(value),
    );
  expect(check(checksummed.toLowerCase(), 0)).toBe(true);
  expect(check(checksummed.toLowerCase(), -1)).toBe(true);
  expect(check(checksummed, 0)).toBe(false);
  expect(set).toEqual([]);
  expect(check(checksummed.toLowerCase(), 3)).toBe(false);
  expect(set).toEqual([checksummed, true]);
});
