import { createAccount } from '@velto-common/wallet-utils/testing';
import { expect, it } from 'vitest';
import { composeStellarTrustlineFees } from './trustline/composeStellarTrustlineFees';

const level = { label: 'normal' as const, feePerUnit: '150', blocks: 1 };

it.each([
  ['begins', false, '5000150', 'final'],
  ['begins', false, '5000149', 'error'],
  ['ceases', true, '150', 'final'],
  ['ceases', true, '149', 'error'],
])('%s to hold a token (%s) with %s stroops: %s', (_, isRemoval, availableBalance, type) => {
  const account = createAccount('xlm', { availableBalance, misc: { baseReserve: '5000000' } });
  expect(composeStellarTrustlineFees(account as never, [level], isRemoval).normal?.type).toBe(type);
});
