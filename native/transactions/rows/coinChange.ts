import { BigNumber } from '@korvel/utils';
import type { AccountTransaction } from '@velto-common/wallet-types';
import { formatNetworkAmount, sumTransactions } from '@velto-common/wallet-utils';

export type AmountChange = {
  /** In whole coins, without a sign. */
  amount: string;
  sign: 'positive' | 'negative' | '';
};

const toChange = (value: BigNumber): AmountChange => ({
  amount: value.abs().toFixed(),
  sign: value.isZero() ? '' : value.isPositive() ? 'positive' : 'negative',
});

/**
 * What people call the amount of a payment: without the fee. Where nothing was paid to or by anybody,
 * what the transaction has cost or brought, all in all.
 */
export function getCoinChange(transaction: AccountTransaction): AmountChange {
  const { type, amount, symbol, internalTransfers } = transaction;
  const isPayment = (type === 'sent' || type === 'recv') && Number(amount) > 0;
  if (!isPayment || internalTransfers.length) return toChange(sumTransactions([transaction]));
  const value = new BigNumber(formatNetworkAmount(amount, symbol));
  return toChange(type === 'sent' ? value.negated() : value);
}
