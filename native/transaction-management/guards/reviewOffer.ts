/**
 * One rule for every screen that has something signed and sent: from the moment a server may have a payment, no screen
 * offers to cancel, refuse or repeat it. What its user has given up before is neither signed nor sent.
 *
 * A screen asks `useReviewOffer`, and names its own flow, so that another one's payment doesn't count:
 *
 *     const offer = useReviewOffer({ flow: 'stake', accountKey, purpose: stakeType });
 *
 * - `cancel`: the device is asked or has signed, and nothing has left the phone. A button may give it up, with
 *   `cancelSignSendFormTransactionThunk`: that ends it for good.
 * - `leave`: a server may have it. The screen can be left, best for what tells of the payment. It offers neither its form
 *   nor another signature, also when it is opened again meanwhile.
 * - `nothing`: nothing of this flow is under way. The form is there, and going back asks nothing.
 *
 * Commands read the same with `selectReviewOffer`. `TransactionReviewScreen`, `useOutputsReviewBackInterceptor` and
 * `useTxValidityTimer` ask by themselves. They call `onReviewCanceled` or `onCancel` with the id of what a server may have,
 * and without one if it was given up: a flow keeps no record of its own for that. Flows that send at once what the device
 * has signed take `useSigningPhase`.
 */
import { type RootState, useSelector } from '@velto-common/redux-utils';
import { type Signing, type SigningPlace, selectSigning } from '@velto-common/send';

export type ReviewOffer = 'cancel' | 'leave' | 'nothing';

export type Reviewed = Partial<Pick<Signing, 'flow' | 'accountKey' | 'purpose'>> & {
  /** By default the user's own payment, not a request from outside. */
  place?: SigningPlace;
};

export function selectReviewOffer(state: RootState, reviewed: Reviewed = {}): ReviewOffer {
  const { place, ...own } = reviewed;
  const signing = selectSigning(state, place);
  const isOwn = Object.entries(own).every(
    ([name, value]) => value === undefined || signing?.[name as keyof typeof own] === value,
  );
  if (!signing || !isOwn) return 'nothing';
  return signing.sentAs === undefined ? 'cancel' : 'leave';
}

export const useReviewOffer = (reviewed?: Reviewed): ReviewOffer =>
  useSelector((state) => selectReviewOffer(state, reviewed));
