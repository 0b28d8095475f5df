import { BigNumber, type BigNumberValue, invariant } from '@korvel/utils';
import { convertAmountUnitsToSubunits } from '@velto-common/wallet-utils';
import { Calldata } from '@velto-networks/ethereum';

const { erc20 } = Calldata.evm;

const MAX_ALLOWANCE = new BigNumber(2).pow(256).minus(1);

/** What is left of an unlimited allowance after any amount that anybody could have spent. */
const LEAST_UNLIMITED_ALLOWANCE = new BigNumber(2).pow(255);

// These contracts refuse to change an allowance that isn't zero.
const TOKENS_THAT_NEED_A_REVOKE_FIRST = [
  '0xdac17f958d2ee523a2206206994597c13d831ec7', // USDT on Ethereum
  '0xdd974d5c2e2928dea5f71b9825b8b646686bd200', // KNC, the old contract
];

/** The amount is in the token's smallest unit; "0" takes the allowance back. */
export function buildApprovalTransactionData({
  spender,
  amount,
}: {
  spender: string;
  amount: string;
}): string {
  const { data, errors } = erc20.approve.encode({ spender, amount });
  const codes = errors.map(({ code }) => code).join(', ');
  invariant(data, `Failed to encode approve calldata: ${codes}`);
  return data;
}

type AllowanceLimitType = 'minimal' | 'unlimited';

export const getAllowanceAmountForLimit = ({
  amount,
  limitType,
  token,
}: {
  amount: string;
  limitType: AllowanceLimitType;
  token: { decimals: number };
}): { allowanceAmount: string } => ({
  allowanceAmount:
    limitType === 'unlimited'
      ? MAX_ALLOWANCE.toFixed()
      : convertAmountUnitsToSubunits(amount, token.decimals),
});

export const isAllowanceUnlimited = ({
  amount,
  decimals,
}: {
  amount: BigNumberValue;
  decimals: number;
}): boolean => new BigNumber(amount).shiftedBy(decimals).gte(LEAST_UNLIMITED_ALLOWANCE);

export const tokenSupportsIncreasingAllowance = (contract: string): boolean =>
  !TOKENS_THAT_NEED_A_REVOKE_FIRST.includes(contract.toLowerCase());

type AllowanceAction = 'continue' | 'revoke' | 'approve' | 'increase';

/** The next step towards a contract that may spend the amount; both amounts are whole tokens. */
export function getAllowanceAction({
  requestedAmount,
  currentAllowanceAmount,
  shouldConsiderAllowance,
  isRevokeRequired,
  tokenContractAddress,
}: {
  requestedAmount: BigNumberValue;
  currentAllowanceAmount: BigNumberValue;
  /** False asks for a new allowance even where the present one would do. */
  shouldConsiderAllowance: boolean;
  isRevokeRequired: boolean;
  tokenContractAddress: string;
}): AllowanceAction {
  const current = new BigNumber(currentAllowanceAmount);
  if (shouldConsiderAllowance && current.gte(requestedAmount)) return 'continue';
  if (!current.gt(0)) return 'approve';
  return isRevokeRequired || !tokenSupportsIncreasingAllowance(tokenContractAddress)
    ? 'revoke'
    : 'increase';
}
