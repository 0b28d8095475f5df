// What an approval says, read from the bytes that are signed.
import { DEFAULT_PAYMENT, DEFAULT_VALUES } from '@velto-common/wallet-constants';
import type { AmountInSubunits, FormState } from '@velto-common/wallet-types';
import { asAmountSubunit } from '@velto-common/wallet-utils';
import { Calldata, Verifier } from '@velto-networks/ethereum';

const { erc20 } = Calldata.evm;

export type Approval = {
  /** The contract whose tokens may be taken. */
  token: string;
  spender: string;
  /** "0" takes the allowance back. */
  amount: AmountInSubunits;
};

type ContractCall = { to?: string; data?: string /** Of the coin, in any unit. */; value?: string };

/** Nothing for any other call, or for one that carries more than an approval needs. */
export function readApproval({ to, data = '', value = '0' }: ContractCall): Approval | undefined {
  const approval = erc20.approve.decode(data);
  if (!to || !approval || Number(value) !== 0) return undefined;
  if (!Verifier.evm.erc20.approve(data, approval).isValid) return undefined;
  const { spender, amount } = approval;
  return { token: to, spender, amount: asAmountSubunit(amount.toString()) };
}

const isSame = (a: string, b: string) => a.toLowerCase() === b.toLowerCase();

/** Whether a call made elsewhere allows exactly what was chosen: this token, this spender, this much. */
export function isApprovalAsChosen(call: ContractCall, chosen: Approval): boolean {
  const approval = readApproval(call);
  return (
    approval !== undefined &&
    isSame(approval.token, chosen.token) &&
    isSame(approval.spender, chosen.spender) &&
    approval.amount === chosen.amount
  );
}

/** The send form of an approval: a call of the token's contract that moves nothing. */
export const createAllowanceForm = (
  contract: string,
  data: string,
  fee: Partial<FormState> = {},
): FormState => ({
  ...DEFAULT_VALUES,
  ...fee,
  outputs: [{ ...DEFAULT_PAYMENT, address: contract, amount: '0', token: contract }],
  transactionData: data,
});
