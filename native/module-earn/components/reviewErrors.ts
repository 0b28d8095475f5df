// A failure while signing or sending has one of these consequences for the review.
import { isUserCancelledSignErrorCode } from '@velto-common/send';
import type { SendFormError } from '@velto-common/wallet-types';

export type EarnReviewErrorReaction =
  | 'none'
  | 'popScreen'
  | 'pendingConflict'
  | 'pushFailed'
  /** The server's answer got lost: the payment may arrive all the same. */
  | 'pushUncertain'
  | 'signFailed'
  | 'deviceDisconnected';

export function getEarnReviewErrorReaction(failure?: SendFormError): EarnReviewErrorReaction {
  const { error, message, errorCode } = failure ?? {};
  if (error === 'sign-transaction-timeout' || message === 'tx-cancelled') return 'none';
  if (error === 'push-transaction-pending-conflict') return 'pendingConflict';
  if (error === 'push-transaction-failed') return 'pushFailed';
  if (error === 'push-transaction-uncertain') return 'pushUncertain';
  if (error === 'stake-live-state-invalid') return 'signFailed';
  return isUserCancelledSignErrorCode(errorCode) ? 'popScreen' : 'deviceDisconnected';
}
