import type { AccountTransaction, TokenTransfer } from '@velto-common/wallet-types';
import { isPending } from '@velto-common/wallet-utils';
import { IconCircle, type UiIntent } from '@velto-native/atoms';
import type { IconName } from '@velto-native/icons';

type Look = { name: IconName; intent?: UiIntent };

const looks: Partial<Record<string, Look>> = {
  sent: { name: 'arrowLineUp' },
  recv: { name: 'arrowLineDown', intent: 'brand' },
  joint: { name: 'users' },
  contract: { name: 'article' },
  self: { name: 'arrowsCounterClockwise' },
};

type TransactionIconProps = {
  transaction: AccountTransaction;
  /** When the row is about a token. */
  transfer?: TokenTransfer;
  size?: number;
};

export function TransactionIcon({ transaction, transfer, size }: TransactionIconProps) {
  const getLook = (): Look => {
    if (transaction.type === 'failed') return { name: 'x', intent: 'critical' };
    if (isPending(transaction)) return { name: 'clock', intent: 'warning' };
    return looks[transfer?.type ?? transaction.type] ?? { name: 'question' };
  };
  return <IconCircle {...getLook()} size={size} />;
}
