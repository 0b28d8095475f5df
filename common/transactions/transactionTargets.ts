// The parts of a transaction that a label can be attached to, each with an id that stays the same.
import { getInstantStakeType } from '@velto-common/staking';
import type {
  Account,
  AccountTransaction,
  InternalTransfer,
  Marked,
  TransactionTarget as OutputTarget,
  TokenTransfer,
} from '@velto-common/wallet-types';

/** "0" for an output, "token-CONTRACT", or "internal-RECEIVER". */
export type TxTargetId = Marked<string, 'transaction target id'>;

export type TransactionTarget =
  | { type: 'target'; targetId: TxTargetId; payload: OutputTarget }
  | { type: 'token'; targetId: TxTargetId; payload: TokenTransfer }
  | { type: 'internal'; targetId: TxTargetId; payload: InternalTransfer };

export const asTxTargetId = (text: string): TxTargetId => text;

export const createSimpleTargetId = ({ n }: Pick<OutputTarget, 'n'>): TxTargetId =>
  asTxTargetId(String(n));
export const createTokenTargetId = ({ contract }: Pick<TokenTransfer, 'contract'>): TxTargetId =>
  asTxTargetId(`token-${contract}`);
export const createInternalTargetId = ({ to }: Pick<InternalTransfer, 'to'>): TxTargetId =>
  asTxTargetId(`internal-${to}`);
export const isTokenTargetId = (id: TxTargetId): boolean => String(id).startsWith('token-');

export const createSimpleTarget = (payload: OutputTarget): TransactionTarget => ({
  type: 'target',
  targetId: createSimpleTargetId(payload),
  payload,
});
export const createTokenTarget = (payload: TokenTransfer): TransactionTarget => ({
  type: 'token',
  targetId: createTokenTargetId(payload),
  payload,
});
export const createInternalTarget = (payload: InternalTransfer): TransactionTarget => ({
  type: 'internal',
  targetId: createInternalTargetId(payload),
  payload,
});

export const createTargets = ({
  transaction: { targets, internalTransfers, tokens },
  account: { descriptor, symbol },
}: {
  transaction: Pick<AccountTransaction, 'targets' | 'internalTransfers' | 'tokens'>;
  account: Pick<Account, 'descriptor' | 'symbol'>;
}): TransactionTarget[] => [
  ...targets.map(createSimpleTarget),
  // The pool pays others with a new stake: that is none of the account's business.
  ...internalTransfers
    .filter((transfer) => getInstantStakeType(transfer, descriptor, symbol) !== 'stake')
    .map(createInternalTarget),
  ...tokens.filter(({ type }) => type !== 'self').map(createTokenTarget),
];
