import { type RootState, useDispatch, useSelector } from '@velto-common/redux-utils';
import {
  cancelSignSendFormTransactionThunk,
  type Signing,
  selectSendSerializedTx,
  sendFormActions,
} from '@velto-common/send';
import { useIsThere } from '@velto-native/hooks';
import { selectReviewOffer, useReviewOffer } from '@velto-native/transaction-management';
import { type RefObject, useCallback, useEffect } from 'react';
import { useStore } from 'react-redux';

type Own = Pick<Signing, 'flow'> & Partial<Pick<Signing, 'accountKey' | 'purpose'>>;

export type OwnSigning = {
  isSigned: boolean;
  /** The review's screen is still open. */
  isThere: RefObject<boolean>;
  /** Gives up what was to be signed, and lets go of what a server may have. */
  end: () => void;
};

/** Follows the transaction under review, and ends it with its screen: nothing is signed or goes out later. */
export function useOwnSigning({ flow, accountKey, purpose }: Own): OwnSigning {
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  const isThere = useIsThere();
  // One that was signed elsewhere and never sent has no business here.
  const isOwn = useReviewOffer({ flow, accountKey, purpose }) !== 'nothing';
  const isSigned = useSelector(selectSendSerializedTx) !== undefined && isOwn;
  const end = useCallback(() => {
    const offer = selectReviewOffer(getState(), { flow, accountKey, purpose });
    if (offer === 'cancel') dispatch(cancelSignSendFormTransactionThunk());
    if (offer === 'leave') dispatch(sendFormActions.discardTransaction());
  }, [accountKey, dispatch, flow, getState, purpose]);
  useEffect(() => end, [end]);
  return { isSigned, isThere, end };
}
