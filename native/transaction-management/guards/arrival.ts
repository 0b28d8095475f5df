import { type RootState, useDispatch, useSelector } from '@velto-common/redux-utils';
import {
  type SigningPlace,
  selectSigning,
  selectUnsettledSignings,
  sendFormActions,
} from '@velto-common/send';
import { useAlert } from '@velto-native/alerts';
import { useEffect, useRef } from 'react';

/** Whether the network itself has told of the payment under review, whose answer got lost. */
export function selectHasReviewedArrived(state: RootState, place?: SigningPlace): boolean {
  const { accountKey, sentAs } = selectSigning(state, place) ?? {};
  if (!accountKey || sentAs === undefined) return false;
  return selectUnsettledSignings(state, accountKey).some(
    ({ signed, hasArrived }) => hasArrived && signed.txid === sentAs,
  );
}

/** The type of alerts about a payment that may still arrive: once it has, nobody should read them. */
export const LOST_ANSWER = 'lostAnswer';

type Arrival = {
  place?: SigningPlace;
  /** The answer is still awaited: it leads on by itself. */
  isSending: boolean;
  leadOn: (txid: string) => void;
};

/** Once the payment under review has arrived there is nothing left to send, so its user is led on, and told no second time. */
export function useLeadOnOnceArrived({ place, isSending, leadOn }: Arrival): void {
  const dispatch = useDispatch();
  const { hideAlert } = useAlert();
  const hasArrived = useSelector((state) => selectHasReviewedArrived(state, place));
  const txid = useSelector((state) => selectSigning(state, place)?.sentAs);
  const latest = useRef(leadOn);
  latest.current = leadOn;
  const arrived = hasArrived && !isSending ? txid : undefined;
  useEffect(() => {
    if (arrived === undefined) return;
    dispatch(sendFormActions.signingSettled({ txid: arrived }));
    hideAlert(LOST_ANSWER);
    latest.current(arrived);
  }, [arrived, dispatch, hideAlert]);
}
