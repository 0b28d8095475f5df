import { type RootState, useDispatch, useSelector } from '@velto-common/redux-utils';
import {
  cancelSignSendFormTransactionThunk,
  selectSendSerializedTx,
  selectSigning,
} from '@velto-common/send';
import { useInterceptNativeNavigation } from '@velto-native/navigation';
import { useCallback, useEffect, useState } from 'react';
import { useStore } from 'react-redux';
import { type Reviewed, useReviewOffer } from './reviewOffer';

/**
 * For flows that send at once what the device has signed, without another press: `asking` as long as the device has it, then
 * `sending` until a server has answered. A screen that is opened again meanwhile goes on there, and offers no second one.
 */
export function useSigningPhase(reviewed: Reviewed): 'asking' | 'sending' | undefined {
  const offer = useReviewOffer(reviewed);
  const isSigned =
    useSelector((state) => selectSendSerializedTx(state, reviewed.place)) !== undefined;
  if (offer === 'nothing') return undefined;
  return isSigned ? 'sending' : 'asking';
}

/** For the screen of the first phase: in whatever way it is left, nothing is signed any more. */
export function useGiveUpWithScreen(): () => void {
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  const [callId] = useState(() => selectSigning(getState())?.callId);
  const giveUp = useCallback(() => {
    const signing = selectSigning(getState());
    // The screen goes with the signature as well, which is on its way to the network then, and once another payment is
    // signed above it: that one goes on.
    if (signing?.callId === callId && !signing?.signed)
      dispatch(cancelSignSendFormTransactionThunk());
  }, [callId, dispatch, getState]);
  useInterceptNativeNavigation({ onPress: giveUp });
  useEffect(() => giveUp, [giveUp]);
  return giveUp;
}
