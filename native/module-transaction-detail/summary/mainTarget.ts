import type { TransactionTarget } from '@velto-common/transactions';
import type { AccountTransaction, TokenTransfer } from '@velto-common/wallet-types';
import { findToken, getTargetAmountRaw } from '@velto-common/wallet-utils';

/** What the amount on top is about. */
export type MainAmount =
  | { type: 'token'; transfer: TokenTransfer }
  /** In the network's smallest unit. */
  | { type: 'coin'; amount: string };

export function getMainAmount(
  targets: readonly TransactionTarget[],
  transaction: Pick<AccountTransaction, 'type' | 'amount' | 'targets'>,
  selectedTokenContract?: string,
): MainAmount | undefined {
  const transfers = targets.flatMap(({ type, payload }) => (type === 'token' ? [payload] : []));
  const transfer = findToken(transfers, selectedTokenContract);
  if (transfer) return { type: 'token', transfer };
  for (const { type, payload } of targets) {
    const amount = type === 'target' ? getTargetAmountRaw(payload, transaction) : null;
    if (amount) return { type: 'coin', amount: amount.toFixed() };
  }
  const internal = targets.find(({ type }) => type === 'internal');
  return internal?.type === 'internal'
    ? { type: 'coin', amount: internal.payload.amount }
    : undefined;
}
