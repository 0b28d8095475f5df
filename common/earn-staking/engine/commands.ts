import { resolveAfter } from '@korvel/utils';
import { fetchAndUpdateAccountThunk } from '@velto-common/account-sync';
import { selectAccountByKey } from '@velto-common/accounts';
import { transactionCancelEvent } from '@velto-common/analytics';
import { selectConvertedNetworkFeeInfo } from '@velto-common/fees';
import { createThunk } from '@velto-common/redux-utils';
import { selectTransactionByAccountKeyAndTxid } from '@velto-common/transactions';
import { assertComposedStakingStep } from '../records';
import type { StakingEngineRejection } from '../rejections';
import {
  type ComposedStakingStep,
  type StakingCustomFee,
  type StakingSessionKey,
  stakingCustomFeeSchema,
} from '../schemas';
import {
  selectAwaitingStakingStep,
  selectIsStakingSessionCurrent,
  selectStakingSession,
  selectStakingSessionStep,
  selectStakingStepContext,
} from '../state/selectors';
import {
  getStakingStepTransactions,
  hasStakingStepWithStatus,
  STAKING_IN_FLIGHT_STEP_STATUSES,
  transitionStakingStep,
} from '../state/session';
import { stakingActions } from '../state/stakingReducer';
import { callStakingAdapter, warnStakingAdapterFailure } from './adapterCalls';
import { getPollIntervalMs } from './pollInterval';
import { STAKING_ENGINE_ACTION_PREFIX, syncStakingPositionsThunk } from './positions';
import { getStakingStepSettlement, getStakingStepSettlementAction } from './settlement';

export const STAKING_CONFIRMATION_TRACKING_TIMEOUT_MS = 900_000;

type Refusal = { rejectValue: StakingEngineRejection };
type OfSession = { sessionKey: StakingSessionKey };
const type = (name: string) => `${STAKING_ENGINE_ACTION_PREFIX}/${name}`;

/** Has the product make a transaction of the step that is next. */
export const composeStakingStepThunk = createThunk<
  ComposedStakingStep,
  OfSession & { customFee?: StakingCustomFee },
  Refusal
>(
  type('composeStakingStep'),
  async (
    { sessionKey, customFee },
    { dispatch, getState, extra, requestId: attemptId, rejectWithValue },
  ) => {
    const fee = customFee && stakingCustomFeeSchema.safeParse(customFee);
    if (fee && !fee.success) return rejectWithValue('invalid-custom-fee');
    const found = selectStakingStepContext(getState(), sessionKey);
    if (!found.success) return rejectWithValue(found.rejection);
    const { session, step, planStep, account } = found.context;
    const { plan } = session;
    const product = extra.services.staking.stakingProductRepository.get(plan.productId);
    if (!transitionStakingStep(step, { type: 'composing', attemptId }))
      return rejectWithValue('step-not-ready');

    const attempt = { sessionKey, stepId: step.id, attemptId };
    const isMine = () => {
      const stored = selectStakingSessionStep(getState(), session, step.id);
      const isComposable = stored?.status === 'pending' || stored?.status === 'composed';
      return isComposable && stored.composeAttemptId === attemptId;
    };
    dispatch(stakingActions.stepComposing(attempt));
    if (!isMine()) return rejectWithValue('step-not-ready');

    const answer = await callStakingAdapter(() =>
      product.composeStep({ account, plan, step: planStep, customFee: fee?.data ?? null }),
    );
    if (!selectIsStakingSessionCurrent(getState(), session))
      return rejectWithValue('session-replaced');
    if (!isMine()) return rejectWithValue('attempt-superseded');
    if (answer.success) {
      const composed: ComposedStakingStep = answer.payload;
      assertComposedStakingStep(composed);
      dispatch(stakingActions.stepComposed({ ...attempt, composed }));
      return composed;
    }
    warnStakingAdapterFailure(`step ${step.id} compose`, answer);
    const error = { kind: 'compose-failed', code: answer.code } as const;
    dispatch(stakingActions.stepComposeFailed({ ...attempt, error }));
    return rejectWithValue('adapter-failed');
  },
);

export const cancelStakingStepThunk = createThunk<void, OfSession, Refusal>(
  type('cancelStakingStep'),
  ({ sessionKey }, { dispatch, getState, extra, rejectWithValue }) => {
    const found = selectStakingStepContext(getState(), sessionKey);
    if (!found.success) return rejectWithValue(found.rejection);
    const { step, account } = found.context;
    if (step.status !== 'signing' && step.status !== 'signed')
      return rejectWithValue('step-not-ready');
    const { staking, analytics } = extra.services;
    const { attemptId } = step;
    if (step.status === 'signing') staking.deviceAccess.cancel(attemptId, 'tx-cancelled');
    dispatch(stakingActions.stepCancelled({ sessionKey, stepId: step.id, attemptId }));
    if (step.status === 'signed')
      analytics.report({
        type: transactionCancelEvent.name,
        payload: { txType: 'stake', networkSymbol: account.symbol, stage: 'review' },
      });
    return undefined;
  },
);

export const discardStakingSessionThunk = createThunk<void, OfSession, Refusal>(
  type('discardStakingSession'),
  ({ sessionKey }, { dispatch, getState, rejectWithValue }) => {
    const session = selectStakingSession(getState(), sessionKey);
    if (!session) return rejectWithValue('session-not-found');
    if (hasStakingStepWithStatus(session, STAKING_IN_FLIGHT_STEP_STATUSES))
      return rejectWithValue('step-in-flight');
    dispatch(stakingActions.sessionDiscarded({ sessionKey }));
    return undefined;
  },
);

/** Follows what was sent until the chain has settled it, or for a quarter of an hour. */
export const trackStakingStepConfirmationThunk = createThunk(
  type('trackStakingStepConfirmation'),
  async (
    { sessionKey, stepId }: OfSession & { stepId: string },
    { dispatch, getState },
  ): Promise<void> => {
    const deadline = Date.now() + STAKING_CONFIRMATION_TRACKING_TIMEOUT_MS;
    const find = () => selectAwaitingStakingStep(getState(), sessionKey, stepId);
    while (Date.now() < deadline) {
      const found = find();
      if (!found) return;
      const { accountKey } = found.session;
      const transactions = getStakingStepTransactions(found.step);
      const [settlement] = transactions.flatMap(
        ({ txid }) =>
          getStakingStepSettlement(
            { sessionKey, stepId, transactions },
            selectTransactionByAccountKeyAndTxid(getState(), accountKey, txid),
          ) ?? [],
      );
      if (settlement) {
        dispatch(getStakingStepSettlementAction(settlement));
        dispatch(syncStakingPositionsThunk({ accountKey }));
        return;
      }
      await dispatch(fetchAndUpdateAccountThunk({ accountKey }));
      if (!find()) return;
      const symbol = selectAccountByKey(getState(), accountKey)?.symbol;
      const blockTime = symbol && selectConvertedNetworkFeeInfo(getState(), symbol)?.blockTime;
      await resolveAfter(
        Math.min(getPollIntervalMs(blockTime || undefined), Math.max(0, deadline - Date.now())),
      );
    }
  },
);
