// @vitest-environment jsdom

import { expect, it } from 'vitest';
import { verifyMessageSchema } from './verifyMessageSchema';

const address = 'bc1qcr8te4kr609gcawutmrza0j4xv80jy8z306fyu';
/**
 * 88 characters of base64 with one sign of padding, which is 65 bytes.
 */
const signature = `${'H'.repeat(87)}=`;
const context = {
  symbol: 'btc',
  addressValidator: { isAddressValid: (text: string) => text === address || text === '1Abc' },
};
/**
 * Gives the values that were read or, on failure, the text of the error, so one helper serves both
 * kinds of test.
 */
const read = (values: object) =>
  verifyMessageSchema
    .validate({ address, message: 'Hi', signature, ...values }, { context })
    .catch(({ message }: Error) => message);

it('takes what was pasted as it was meant', async () => {
  // The 40 and 47 letters make up the 87 again once the line break and the spaces are gone.
  const pasted = {
    address: address.toUpperCase(),
    signature: ` ${'H'.repeat(40)}\n${'H'.repeat(47)}= `,
  };
  expect(await read(pasted)).toEqual({ address, message: 'Hi', signature });
  expect(await read({ address: '1Abc', signature: `0x${'ab'.repeat(65)}` })).toMatchObject({
    address: '1Abc',
  });
});

// The second case cuts 20 characters off, which leaves 68 of the 88.
it.each([
  ['an address of nobody', { address: 'bc1q' }, /notAnAddress$/],
  ['half a signature', { signature: signature.slice(20) }, /notASignature$/],
  ['the message as a signature', { signature: 'Hi' }, /notASignature$/],
])('says of %s what it is', async (_, values, message) => {
  expect(await read(values)).toMatch(message);
});
