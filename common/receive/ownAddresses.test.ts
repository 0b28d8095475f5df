import { expect, it } from 'vitest';
import { isAddressOfAccount } from './ownAddresses';

// BIP-84 prints this account and these addresses.
const btc = {
  symbol: 'btc' as const,
  descriptor:
    'zpub6rFR7y4Q2AijBEqTUquhVz398htDFrtymD9xYYfG1m4wAcvPhXNfE3EfH1r1ADqtfSdVCToUG868RvUUkgDKf31mGDtKsAYz2oz2AGutZYs',
};
const FIRST = 'bc1qcr8te4kr609gcawutmrza0j4xv80jy8z306fyu';
const SECOND = 'bc1qnjg0jd8228aq7egyzacy8cys3knf9xvrerkf9g';
const CHANGE = 'bc1q8c6fshw2dlwun7ekn9qwf37cu2rn755upcp6el';

it.each([
  ["m/84'/0'/0'/0/0", FIRST, true],
  ["m/84'/0'/0'/0/1", SECOND, true],
  ["m/84'/0'/0'/1/0", CHANGE, true],
  ["m/84'/0'/0'/0/0", SECOND, false],
  ["m/84'/0'/0'/0/0", CHANGE, false],
  ["m/84'/0'/0'/0/1", 'bc1qw508d6qejxtdg4y5r3zarvary0c5xw7kv8f3t4', false],
])('knows at %s whether %s is of the account', (path, address, isOwn) => {
  expect(isAddressOfAccount(btc, { path, address })).toBe(isOwn);
});
