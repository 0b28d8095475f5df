import {
  combineReducers,
  createAction,
  createReducer,
  type PayloadAction,
  type UnknownAction,
} from '@reduxjs/toolkit';
import { accountsActions } from '@velto-common/accounts';
import type { AccountKey } from '@velto-common/wallet-types';
import type {
  ComposedStakingStep,
  StakingPlatform,
  StakingPosition,
  StakingProductDescriptor,
  StakingProductId,
  StakingSessionKey,
} from '../schemas';
import {
  hasStakingStepWithStatus,
  STAKING_ACTIVE_STEP_STATUSES,
  STAKING_IN_FLIGHT_STEP_STATUSES,
  type StakingSession,
  type StakingStepError,
  type StakingStepEvent,
  type StakingStepState,
  transitionStakingStep,
} from './session';

const PREFIX = '@velto-common/earn-staking/staking';
export const STAKING_SESSIONS_ACTION_PREFIX = `${PREFIX}/sessions`;

export type AccountPositions = Partial<Record<StakingProductId, StakingPosition>>;

export type StakingState = {
  /** Nothing until the products are published. */
  platform: StakingPlatform | null;
  products: Partial<Record<StakingProductId, StakingProductDescriptor>>;
  positions: Partial<Record<AccountKey, AccountPositions>>;
  sessions: Partial<Record<StakingSessionKey, StakingSession>>;
};

declare module '@velto-common/redux-utils' {
  interface RootState {
    earn: { staking: StakingState };
  }
}

export const stakingInitialState: StakingState = {
  platform: null,
  products: {},
  positions: {},
  sessions: {},
};

type StepPlace = { sessionKey: StakingSessionKey; stepId: string };
type Attempt = StepPlace & { attemptId: string };

const createSessionAction = <Payload>(name: string) =>
  createAction<Payload>(`${STAKING_SESSIONS_ACTION_PREFIX}/${name}`);

const stepActions = {
  stepComposing: createSessionAction<Attempt>('stepComposing'),
  stepComposed: createSessionAction<Attempt & { composed: ComposedStakingStep }>('stepComposed'),
  stepComposeFailed: createSessionAction<Attempt & { error: StakingStepError }>(
    'stepComposeFailed',
  ),
  stepCancelled: createSessionAction<Attempt>('stepCancelled'),
  stepConfirmed: createSessionAction<StepPlace & { txid: string }>('stepConfirmed'),
  stepFailed: createSessionAction<StepPlace & { txid: string; error: StakingStepError }>(
    'stepFailed',
  ),
};
export const stakingSessionStepsActions = stepActions;

export const stakingActions = {
  productsRegistered: createAction<{
    platform: StakingPlatform;
    descriptors: readonly StakingProductDescriptor[];
  }>(`${PREFIX}/products/productsRegistered`),
  positionsSynced: createAction<{ accountKey: AccountKey; positions: readonly StakingPosition[] }>(
    `${PREFIX}/positions/positionsSynced`,
  ),
  sessionStarted: createSessionAction<{ session: StakingSession }>('sessionStarted'),
  sessionDiscarded: createSessionAction<{ sessionKey: StakingSessionKey }>('sessionDiscarded'),
  ...stepActions,
};

type StepAction = PayloadAction<StepPlace>;

export const isStakingSessionStepAction = (action: { type: string }): action is StepAction =>
  Object.values(stepActions).some(({ match }) => match(action));

function toEvent(action: StepAction): StakingStepEvent | undefined {
  if (stepActions.stepComposing.match(action)) return { type: 'composing', ...action.payload };
  if (stepActions.stepComposed.match(action)) return { type: 'composed', ...action.payload };
  if (stepActions.stepComposeFailed.match(action))
    return { type: 'compose-failed', ...action.payload };
  if (stepActions.stepCancelled.match(action)) return { type: 'cancelled', ...action.payload };
  if (stepActions.stepConfirmed.match(action)) return { type: 'confirmed', ...action.payload };
  return stepActions.stepFailed.match(action) ? { type: 'failed', ...action.payload } : undefined;
}

/** The same list when nothing has changed. */
export function stakingSessionStepsReducer(
  steps: StakingStepState[],
  action: StepAction,
): StakingStepState[] {
  const event = toEvent(action);
  const place = steps.findIndex(({ id }) => id === action.payload.stepId);
  const step = steps[place];
  const next = step && event && transitionStakingStep(step, event);
  return next ? steps.map((one) => (one === step ? next : one)) : steps;
}

const isSame = (a: unknown, b: unknown): boolean => JSON.stringify(a) === JSON.stringify(b);

/** What is the same stays the same object: screens redraw only what has changed. */
export function mergeAccountPositions(
  stored: AccountPositions,
  positions: readonly StakingPosition[],
): AccountPositions {
  const merged = Object.fromEntries(
    positions.map((position) => {
      const before = stored[position.productId];
      return [position.productId, isSame(before, position) ? before : position];
    }),
  ) as AccountPositions;
  const ids = Object.keys(merged) as StakingProductId[];
  const isUnchanged =
    ids.length === Object.keys(stored).length && ids.every((id) => merged[id] === stored[id]);
  return isUnchanged ? stored : merged;
}

const omit = <Key extends string, Value>(
  record: Partial<Record<Key, Value>>,
  isUnwanted: (key: Key, value: Value) => boolean,
): Partial<Record<Key, Value>> => {
  const entries = Object.entries(record) as [Key, Value][];
  const kept = entries.filter(([key, value]) => !isUnwanted(key, value));
  return kept.length === entries.length
    ? record
    : (Object.fromEntries(kept) as Partial<Record<Key, Value>>);
};

const { productsRegistered, positionsSynced, sessionStarted, sessionDiscarded } = stakingActions;
const initial = stakingInitialState;

export const stakingReducer = combineReducers({
  platform: createReducer(initial.platform, (builder) =>
    builder.addCase(productsRegistered, (_, { payload }) => payload.platform),
  ),
  products: createReducer(initial.products, (builder) =>
    builder.addCase(
      productsRegistered,
      (_, { payload }) =>
        Object.fromEntries(
          payload.descriptors.map((descriptor) => [descriptor.id, descriptor]),
        ) as StakingState['products'],
    ),
  ),
  // Plain functions: the identity of what is stored is part of the answer.
  positions: (positions: StakingState['positions'] = initial.positions, action: UnknownAction) => {
    if (accountsActions.removeAccount.match(action)) {
      const removed = action.payload.map(({ key }) => key);
      return omit(positions, (key) => removed.includes(key));
    }
    if (!positionsSynced.match(action)) return positions;
    const { accountKey, positions: synced } = action.payload;
    if (!synced.length) return omit(positions, (key) => key === accountKey);
    const stored = positions[accountKey] ?? {};
    const merged = mergeAccountPositions(stored, synced);
    return merged === stored ? positions : { ...positions, [accountKey]: merged };
  },
  sessions: (sessions: StakingState['sessions'] = initial.sessions, action: UnknownAction) => {
    if (accountsActions.removeAccount.match(action)) {
      const removed = action.payload.map(({ key }) => key);
      return omit(sessions, (_, { accountKey }) => removed.includes(accountKey));
    }
    if (sessionStarted.match(action)) {
      const { session } = action.payload;
      const stored = sessions[session.key];
      const isKept =
        stored &&
        (hasStakingStepWithStatus(stored, STAKING_ACTIVE_STEP_STATUSES) ||
          stored.createdAt > session.createdAt);
      return isKept ? sessions : { ...sessions, [session.key]: session };
    }
    if (sessionDiscarded.match(action))
      return omit(
        sessions,
        (key, session) =>
          key === action.payload.sessionKey &&
          !hasStakingStepWithStatus(session, STAKING_IN_FLIGHT_STEP_STATUSES),
      );
    if (!isStakingSessionStepAction(action)) return sessions;
    const session = sessions[action.payload.sessionKey];
    if (!session) return sessions;
    const steps = stakingSessionStepsReducer(session.steps, action);
    return steps === session.steps
      ? sessions
      : { ...sessions, [session.key]: { ...session, steps } };
  },
});
