// How the chain settles a transaction that was sent.
import type { AccountTransaction } from '@velto-common/wallet-types';
import { isPending } from '@velto-common/wallet-utils';
import type { StakingSessionKey } from '../schemas';
import { getAwaitingStakingSteps } from '../state/selectors';
import type { StakingStepTransaction } from '../state/session';
import { type StakingState, stakingActions } from '../state/stakingReducer';

export type StakingStepSettlement = {
  sessionKey: StakingSessionKey;
  stepId: string;
  txid: string;
  /** "replaced" by one that cancels it. */
  outcome: 'confirmed' | 'failed' | 'replaced';
};

type AwaitingStep = {
  sessionKey: StakingSessionKey;
  stepId: string;
  transactions: readonly StakingStepTransaction[];
};

export function getStakingStepSettlement(
  { sessionKey, stepId, transactions }: AwaitingStep,
  transaction: AccountTransaction | null | undefined,
): StakingStepSettlement | null {
  if (!transaction || isPending(transaction)) return null;
  const own = transactions.find(({ txid }) => txid === transaction.txid);
  if (!own) return null;
  const { txid } = own;
  if (own.isCancellation) return { sessionKey, stepId, txid, outcome: 'replaced' };
  const outcome = transaction.type === 'failed' ? 'failed' : 'confirmed';
  return { sessionKey, stepId, txid, outcome };
}

export const settleStakingSteps = ({
  sessions,
  transactions,
}: {
  sessions: StakingState['sessions'];
  transactions: readonly (AccountTransaction | null | undefined)[];
}): StakingStepSettlement[] =>
  getAwaitingStakingSteps(sessions).flatMap((step) => {
    for (const transaction of transactions) {
      const settlement = getStakingStepSettlement(step, transaction);
      if (settlement) return settlement;
    }
    return [];
  });

export function getStakingStepSettlementAction({ outcome, ...transaction }: StakingStepSettlement) {
  if (outcome === 'confirmed') return stakingActions.stepConfirmed(transaction);
  const kind = outcome === 'failed' ? 'confirmation-failed' : 'replaced';
  return stakingActions.stepFailed({ ...transaction, error: { kind, code: null } });
}
