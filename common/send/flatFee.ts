import { BigNumber } from '@korvel/utils';
import type {
  AccountToken,
  ComposeOutput,
  PrecomposedTransaction,
} from '@velto-common/wallet-types';
import {
  convertAmountSubunitsToUnits,
  convertAmountUnitsToSubunits,
} from '@velto-common/wallet-utils';
import { failLevel, finishLevel, isSendingMax } from './levels';
import { calculateMax, calculateTotal } from './totals';

type Payment = {
  /** In the coin's smallest unit, as all amounts here. */
  availableBalance: string;
  output: ComposeOutput;
  fee: string;
  feePerByte: string;
  feeLimit?: string;
  /** The least that the recipient needs: an account that doesn't exist yet has to be opened. */
  reserve?: string;
  token?: AccountToken;
  /** The most of the token that the recipient takes. */
  room?: string;
  /** What "everything" is, when something stays behind. */
  maxOfCoin?: string;
};

/** A payment whose fee doesn't depend on its amount. */
export function calculateFlatFee({
  availableBalance,
  output,
  reserve,
  token,
  room,
  fee,
  maxOfCoin = calculateMax(availableBalance, fee),
  ...price
}: Payment): PrecomposedTransaction {
  const tokenBalance = token && convertAmountUnitsToSubunits(token.balance || '0', token.decimals);
  const max = isSendingMax(output) ? (tokenBalance ?? maxOfCoin) : undefined;
  const amount = max ?? ('amount' in output ? (output.amount ?? '0') : '0');
  const total = calculateTotal(token ? '0' : amount, fee);
  const isMore = (value: string, limit: string) => new BigNumber(value).gt(limit);

  if (isMore(total, availableBalance))
    return failLevel(token ? 'AMOUNT_NOT_ENOUGH_CURRENCY_FEE' : 'AMOUNT_IS_NOT_ENOUGH');
  // The network would take the fee and refuse the rest.
  if (tokenBalance !== undefined && isMore(amount, tokenBalance))
    return failLevel('AMOUNT_IS_NOT_ENOUGH');
  if (token && room !== undefined && isMore(amount, room))
    return failLevel('RECIPIENT_HAS_NO_ROOM', {
      amount: convertAmountSubunitsToUnits(room, token.decimals),
      symbol: token.symbol ?? '',
    });
  if (reserve && isMore(reserve, amount))
    return { type: 'error', error: 'AMOUNT_IS_LESS_THAN_RESERVE' };
  return finishLevel(output, amount, {
    ...price,
    totalSpent: token ? amount : total,
    max,
    token,
    fee,
    bytes: 0,
    inputs: [],
  });
}
