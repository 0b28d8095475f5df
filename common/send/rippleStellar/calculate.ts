import { BigNumber } from '@korvel/utils';
import type {
  AccountToken,
  ComposeOutput,
  FeeLevel,
  PrecomposedTransaction,
} from '@velto-common/wallet-types';
import {
  calculateMax,
  calculateTotal,
  convertAmountUnitsToSubunits,
} from '@velto-common/wallet-utils';
import { failLevel, finishLevel, isSendingMax } from '../levels';

type Payment = {
  /** In drops or stroops, as all amounts here. */
  availableBalance: string;
  output: ComposeOutput;
  feeLevel: FeeLevel;
  /** The least that the recipient needs: an account that doesn't exist yet has to be opened. */
  reserve?: string;
  token?: AccountToken;
  extraFee?: string;
};

/** A payment at one fee level of the XRP Ledger or Stellar. */
export function calculate({
  availableBalance,
  output,
  feeLevel: { feePerUnit },
  reserve,
  token,
  extraFee = '0',
}: Payment): PrecomposedTransaction {
  const fee = new BigNumber(feePerUnit).plus(extraFee).toFixed();
  const tokenBalance = token && convertAmountUnitsToSubunits(token.balance || '0', token.decimals);
  const max = isSendingMax(output)
    ? (tokenBalance ?? calculateMax(availableBalance, fee))
    : undefined;
  const amount = max ?? ('amount' in output ? (output.amount ?? '0') : '0');
  const total = calculateTotal(token ? '0' : amount, fee);
  const isMore = (value: string, limit: string) => new BigNumber(value).gt(limit);

  if (isMore(total, availableBalance))
    return failLevel(token ? 'AMOUNT_NOT_ENOUGH_CURRENCY_FEE' : 'AMOUNT_IS_NOT_ENOUGH');
  // The network would take the fee and refuse the rest.
  if (tokenBalance !== undefined && isMore(amount, tokenBalance))
    return failLevel('AMOUNT_IS_NOT_ENOUGH');
  if (reserve && isMore(reserve, amount))
    return { type: 'error', error: 'AMOUNT_IS_LESS_THAN_RESERVE' };
  return finishLevel(output, amount, {
    totalSpent: token ? amount : total,
    max,
    token,
    fee,
    feePerByte: feePerUnit,
    bytes: 0,
    inputs: [],
  });
}
