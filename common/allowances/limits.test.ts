import { fromWei, getErc20ApproveSpender } from '@velto-common/wallet-utils';
import { describe, expect, it } from 'vitest';
import {
  buildApprovalTransactionData,
  getAllowanceAction,
  getAllowanceAmountForLimit,
  isAllowanceUnlimited,
} from './limits';

const RECIPIENT = '0x5aAeb6053F3E94C9b9A09f33669435E7Ef1BeAed';
const USDC = {
  contract: '0xA0b86991c6218b36c1d19D4a2e9Eb0cE3606eB48',
  decimals: 6,
  standard: 'ERC20',
};
/** The call "approve" as the standard writes it. */
const approve = (amount: bigint) =>
  `0x095ea7b3${RECIPIENT.slice(2).padStart(64, '0')}${amount.toString(16).padStart(64, '0')}`;

describe('allowances', () => {
  it('are written for the chosen limit, and taken back', () => {
    const options = { amount: '1.5', token: USDC };
    const { allowanceAmount } = getAllowanceAmountForLimit({ ...options, limitType: 'minimal' });
    expect(allowanceAmount).toBe('1500000');
    expect(buildApprovalTransactionData({ spender: RECIPIENT, amount: '0' })).toBe(
      approve(0n).toLowerCase(),
    );
    expect(getErc20ApproveSpender(approve(5n))?.toLowerCase()).toBe(RECIPIENT.toLowerCase());
    expect(() => buildApprovalTransactionData({ spender: 'me', amount: '1' })).toThrow(
      'Failed to encode approve calldata: INVALID_ARGUMENT',
    );

    const unlimited = getAllowanceAmountForLimit({ ...options, limitType: 'unlimited' });
    const amount = fromWei(unlimited.allowanceAmount).toEther();
    expect(isAllowanceUnlimited({ amount, decimals: 18 })).toBe(true);
    expect(isAllowanceUnlimited({ amount: '1000000000000', decimals: 18 })).toBe(false);
  });

  const USDT = '0xdAC17F958D2ee523a2206206994597C13D831ec7';
  it.each([
    ['enough', '10', USDC.contract, {}, 'continue'],
    [
      'enough, but a new one is wanted',
      '10',
      USDC.contract,
      { shouldConsiderAllowance: false },
      'increase',
    ],
    ['none', '0', USDT, {}, 'approve'],
    ['too little', '5', USDC.contract, {}, 'increase'],
    ['too little of a token that needs a revoke', '5', USDT, {}, 'revoke'],
    [
      'too little, with a revoke required',
      '5',
      USDC.contract,
      { isRevokeRequired: true },
      'revoke',
    ],
  ])(
    'lead on from an allowance that is %s',
    (_, current, tokenContractAddress, changes, action) => {
      expect(
        getAllowanceAction({
          requestedAmount: '10',
          currentAllowanceAmount: current,
          shouldConsiderAllowance: true,
          isRevokeRequired: false,
          tokenContractAddress,
          ...changes,
        }),
      ).toBe(action);
    },
  );
});
