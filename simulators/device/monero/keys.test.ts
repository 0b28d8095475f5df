import { bytesToHex, hexToBytes } from '@korvel/utils';
import { expect, it } from 'vitest';
import { deriveMoneroKeys } from './keys';

it('derives the keys and the address that other wallets derive', () => {
  const secret = 'b0ef6bd527b9b23b9ceef70dc8b4cd1ee83ca14541964e764ad23f5151204f0f';
  const { view, address } = deriveMoneroKeys(hexToBytes(secret));
  expect(bytesToHex(view)).toBe('42ba20adb337e5eca797565be11c9adb0a8bef8c830bccc2df712535d3b8f608');
  expect(address).toBe(
    '46PAiPrNjr2XS82k2ovp5EUYLzBt9pYNW2LXUFsZiv8S3Mt21FZ5qQaAroko1enzw3eGr9qC7X1D7Geoo2RrAotYPvzt9vB',
  );
});
