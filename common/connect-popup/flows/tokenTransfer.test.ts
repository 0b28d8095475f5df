import { createFinalTransaction } from '@velto-common/wallet-utils/testing';
import { expect, it } from 'vitest';
import { getPrecomposedTxWithAccountToken } from './tokenTransfer';

const RECIPIENT = '0x5aAeb6053F3E94C9b9A09f33669435E7Ef1BeAed';
const USDC = {
  contract: '0xA0b86991c6218b36c1d19D4a2e9Eb0cE3606eB48',
  decimals: 6,
  standard: 'ERC20',
};
/** Call data as the standard writes it. */
const call = (selector: string, amount: bigint) =>
  `0x${selector}${RECIPIENT.slice(2).padStart(64, '0')}${amount.toString(16).padStart(64, '0')}`;
const transfer = call('a9059cbb', 1_500_000n);
const approve = call('095ea7b3', 5n);

it('shows a raw token transfer as the transfer that it is', () => {
  const precomposedTx = createFinalTransaction({
    outputs: [{ address: USDC.contract, amount: '0' }],
  });
  const options = { precomposedTx, contract: USDC.contract.toLowerCase(), accountTokens: [USDC] };
  expect(getPrecomposedTxWithAccountToken({ ...options, data: transfer })).toMatchObject({
    outputs: [{ address: RECIPIENT.toLowerCase(), amount: '1500000' }],
    totalSpent: '1500000',
    token: USDC,
    isTokenKnown: false,
  });
  expect(getPrecomposedTxWithAccountToken({ ...options, data: approve })).toBe(precomposedTx);
});
