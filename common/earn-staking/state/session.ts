// One wish of the user, such as unstaking from one product, and how far each of its transactions is.
import type { AccountKey } from '@velto-common/wallet-types';
import type { StakingOperationErrorCode } from '../adapterError';
import type {
  ComposedStakingStep,
  StakingPlan,
  StakingPlanStep,
  StakingSessionKey,
} from '../schemas';

export const STAKING_STEP_ERROR_KINDS = [
  'compose-failed',
  'sign-failed',
  'broadcast-failed',
  'expired',
  'confirmation-failed',
  'replaced',
] as const;
export type StakingStepError = {
  kind: (typeof STAKING_STEP_ERROR_KINDS)[number];
  code: StakingOperationErrorCode | null;
};

export type StakingStepTransaction = { txid: string; isCancellation: boolean };

type Base = Pick<StakingPlanStep, 'id' | 'kind' | 'awaitConfirmation' | 'review'> & {
  error?: StakingStepError;
};

export type StakingStepState = Base &
  (
    | { status: 'pending'; composeAttemptId?: string }
    | { status: 'composed'; composeAttemptId?: string; composed: ComposedStakingStep }
    | { status: 'signing' | 'signed'; attemptId: string }
    | { status: 'broadcasting' }
    | { status: 'awaiting'; txid: string; replacements: StakingStepTransaction[] }
    | { status: 'confirmed'; txid: string }
    | { status: 'failed' }
  );
export type StakingStepStatus = StakingStepState['status'];

export type StakingSession = {
  key: StakingSessionKey;
  accountKey: AccountKey;
  /** The larger one is the later. */
  createdAt: number;
  plan: StakingPlan;
  steps: StakingStepState[];
};

export const STAKING_ACTIVE_STEP_STATUSES: readonly StakingStepStatus[] = [
  'signing',
  'signed',
  'broadcasting',
  'awaiting',
];
export const STAKING_IN_FLIGHT_STEP_STATUSES: readonly StakingStepStatus[] = [
  'signing',
  'broadcasting',
];

export const getStakingStepBase = ({
  id,
  kind,
  awaitConfirmation,
  review,
  error,
}: StakingStepState): Base => ({ id, kind, awaitConfirmation, review, error });

export const hasStakingStepWithStatus = (
  { steps }: StakingSession,
  statuses: readonly StakingStepStatus[],
): boolean => steps.some(({ status }) => statuses.includes(status));

export const isStakingReviewStep = ({ status }: StakingStepState): boolean =>
  status === 'signing' || status === 'signed' || status === 'broadcasting';

/** The step's own transaction, then those that have taken its place. */
export const getStakingStepTransactions = (step: StakingStepState): StakingStepTransaction[] =>
  step.status === 'awaiting'
    ? [{ txid: step.txid, isCancellation: false }, ...step.replacements]
    : [];

export type StakingStepEvent =
  | { type: 'composing'; attemptId: string }
  | { type: 'composed'; attemptId: string; composed: ComposedStakingStep }
  | { type: 'compose-failed'; attemptId: string; error: StakingStepError }
  | { type: 'cancelled'; attemptId: string }
  | { type: 'confirmed'; txid: string }
  | { type: 'failed'; error: StakingStepError };

/** Nothing when the step can't take the event where it stands. */
export function transitionStakingStep(
  step: StakingStepState,
  event: StakingStepEvent,
): StakingStepState | null {
  const isComposable = step.status === 'pending' || step.status === 'composed';
  const isReviewed = step.status === 'signing' || step.status === 'signed';
  const base = getStakingStepBase(step);
  switch (event.type) {
    case 'composing':
      return isComposable ? { ...step, composeAttemptId: event.attemptId } : null;
    case 'composed':
      if (!isComposable || step.composeAttemptId !== event.attemptId) return null;
      return {
        ...base,
        error: undefined,
        status: 'composed',
        composeAttemptId: event.attemptId,
        composed: event.composed,
      };
    case 'compose-failed':
      return isComposable && step.composeAttemptId === event.attemptId
        ? { ...step, error: event.error }
        : null;
    case 'cancelled':
      // What was composed may be too old by now.
      return isReviewed && step.attemptId === event.attemptId
        ? { ...base, status: 'pending' }
        : null;
    case 'confirmed':
      return step.status === 'awaiting' ? { ...base, status: 'confirmed', txid: event.txid } : null;
    case 'failed':
      return step.status === 'awaiting' ? { ...base, status: 'failed', error: event.error } : null;
  }
}
