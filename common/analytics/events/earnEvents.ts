/*
 * Declares the events of the earn dashboard, of staking, of vault deposits, withdrawals and
 * rewards, and of wrapping network coins. A flow is reported as a series of events under one wire
 * name, with `action` and a `step` or `type` telling the stages apart. Small attribute definitions
 * at the top are reused across flows, which keeps their values comparable. They have to stay above
 * the events, since a constant cannot be read before its declaration has run.
 */
import { count, defineEvent, flag, oneOf, optional, text } from '../definitions';
import { EventType } from './eventTypes';

/** The device's state when the user goes on to submit a transaction: sent on those presses alone. */
export const deviceStatusAttribute = optional(
  oneOf('disconnected', 'pin', 'passphrase', 'unavailable', 'connected'),
);

/**
 * Used by the staking flows only; the vault events list their own actions, which have no "close".
 */
const flowAction = oneOf('continue', 'cancel', 'close');
const currency = optional(oneOf('crypto', 'fiat'));
const resource = optional(oneOf('bandwidth', 'energy'));
/**
 * Optional because a step before the submission has no duration to report.
 */
const durationMs = optional(count('from the submission to its end'));
const errorMessage = optional(text());

export const yieldEarnEntryEvent = defineEvent(
  EventType.YieldEarnEntry,
  'The earn dashboard is entered, once for each visit',
  { from: text('the screen before, "unknown" without one') },
);

/**
 * `id` and `asset` are plain strings to the compiler, so the lower case of `asset` is up to the
 * caller.
 */
export const earnTilePressedEvent = defineEvent(
  EventType.EarnTilePressed,
  'An opportunity on the earn dashboard is pressed',
  {
    id: text('public vault id or network symbol'),
    asset: text('lower case'),
    type: oneOf('staking', 'yield'),
  },
);

/**
 * All six attributes are required: a dashboard without vaults reports availableVaultCount as 0
 * rather than leaving it out.
 */
export const earnDashboardReadyEvent = defineEvent(
  EventType.EarnDashboardReady,
  'The entered earn dashboard has its sections ready',
  {
    hasClaimBanner: flag(),
    hasYieldPosition: flag(),
    hasStakingPosition: flag(),
    availableVaultCount: count(),
    availableStakingCount: count(),
    hasShowMore: flag(),
  },
);

export const stakingStakeEvent = defineEvent(EventType.StakingStake, 'A step of the staking flow', {
  deviceStatus: deviceStatusAttribute,
  action: flowAction,
  step: oneOf(
    'staking-dashboard',
    'stake-in-a-nutshell-modal',
    'funds-maintained-modal',
    'stake-form-modal',
    'entry-period-stake-modal',
  ),
  networkSymbol: text(),
  currency,
  resource,
});

export const stakingUnstakeEvent = defineEvent(
  EventType.StakingUnstake,
  'A step of the unstaking flow',
  {
    deviceStatus: deviceStatusAttribute,
    action: flowAction,
    step: oneOf('staking-dashboard', 'unstake-form-modal', 'withdraw-form-modal'),
    networkSymbol: text(),
    currency,
    resource,
  },
);

/**
 * Claiming takes no currency or resource, unlike staking and unstaking.
 */
export const stakingClaimEvent = defineEvent(
  EventType.StakingClaim,
  'A step of claiming staking rewards',
  {
    deviceStatus: deviceStatusAttribute,
    action: flowAction,
    step: oneOf('staking-dashboard', 'claim-form-modal'),
    networkSymbol: text(),
  },
);

/**
 * A single allowed value still has to be passed: the payload type demands action "navigate".
 */
export const stakingNavigateEvent = defineEvent(
  EventType.StakingNavigate,
  'The user is taken into the staking of a network',
  {
    action: oneOf('navigate'),
    from: text('the origin or the staking state'),
    networkSymbol: text(),
  },
);

/**
 * Deposit and approval share this event, so what concerns only one of them, such as approvalType,
 * is optional. `type` is free text, and a misspelt stage would compile. Of the vault events only
 * this one knows "skip".
 */
export const yieldDepositEvent = defineEvent(
  EventType.YieldDeposit,
  'Steps and outcomes of a vault deposit and its token approval',
  {
    action: oneOf('continue', 'cancel', 'skip'),
    type: text(),
    networkSymbol: optional(text()),
    vaultId: optional(text()),
    approvalType: optional(oneOf('MINIMAL', 'INFINITE')),
    durationMs,
    apyBreakdown: optional(text()),
    wrappedNative: optional(flag()),
    errorMessage,
  },
);

/**
 * `operation` separates "withdraw" from "redeem", as both run through the same flow and wire name.
 */
export const yieldWithdrawEvent = defineEvent(
  EventType.YieldWithdraw,
  'Steps and outcomes of a vault withdrawal and the unwrapping after it',
  {
    action: oneOf('continue', 'cancel'),
    type: text(),
    operation: optional(oneOf('withdraw', 'redeem')),
    networkSymbol: optional(text()),
    vaultId: optional(text()),
    durationMs,
    apyBreakdown: optional(text()),
    wrappedNative: optional(flag()),
    errorMessage,
  },
);

export const yieldClaimEvent = defineEvent(
  EventType.YieldClaim,
  'Steps and outcomes of claiming vault rewards',
  {
    deviceStatus: deviceStatusAttribute,
    action: oneOf('continue', 'cancel'),
    type: text(),
    networkSymbol: optional(text()),
    durationMs,
    rewardCount: optional(count()),
    errorMessage,
  },
);

export const yieldNavigateEvent = defineEvent(
  EventType.YieldNavigate,
  'The user moves between the yield screens',
  {
    action: oneOf('continue', 'cancel'),
    from: text(),
    to: text(),
    networkSymbol: optional(text()),
    vaultId: optional(text()),
  },
);

/**
 * `value` is text, so a number or a switch's state has to be turned into a string before it is
 * reported.
 */
export const yieldInteractionEvent = defineEvent(
  EventType.YieldInteraction,
  'A control of the yield screens is used, or a fee estimate fails, recovers or is retried',
  {
    element: text(),
    value: optional(text()),
    networkSymbol: optional(text()),
    vaultId: optional(text()),
  },
);

/**
 * The same object serves wrapping and unwrapping, so their payloads cannot drift apart.
 * networkSymbol is required here, whereas the deposit and withdrawal events leave it optional.
 */
export const wrappedNativeFlowAttributes = {
  type: text(),
  action: oneOf('continue', 'cancel'),
  networkSymbol: text(),
  durationMs,
  errorMessage,
};

export const yieldWrapEvent = defineEvent(
  EventType.YieldWrap,
  'Steps and outcome of wrapping a network coin',
  wrappedNativeFlowAttributes,
);

export const yieldUnwrapEvent = defineEvent(
  EventType.YieldUnwrap,
  'Steps and outcome of unwrapping a network coin',
  wrappedNativeFlowAttributes,
);
