import { selectAccountByKey } from '@velto-common/accounts';
import { type VaultStep, type YieldSession, yieldActions } from '@velto-common/earn';
import { selectIsMevProtected } from '@velto-common/mev';
import { type RootState, useDispatch } from '@velto-common/redux-utils';
import { pushSendFormTransactionThunk, selectSigning } from '@velto-common/send';
import {
  selectTransactionByAccountKeyAndTxid,
  transactionsActions,
} from '@velto-common/transactions';
import type { SendFormError } from '@velto-common/wallet-types';
import { useRef, useState } from 'react';
import { useStore } from 'react-redux';
import type { OwnSigning } from '../components/useOwnSigning';
import type { useReportReview } from './reports';

/** Earn transactions are followed under these names, and told of when they are done. */
const FLOWS: Record<VaultStep, string> = {
  wrap: 'wrap',
  revoke: 'revoke',
  approve: 'approve',
  deposit: 'yield-deposit',
  withdraw: 'yield-withdraw',
  redeem: 'yield-redeem',
  unwrap: 'unwrap',
  claim: 'merkl-claim',
};

type Options = {
  flowKey: string;
  session?: YieldSession;
  own: OwnSigning;
  reports: ReturnType<typeof useReportReview>;
  handleError: (failure?: SendFormError) => void;
  returnToForm: () => void;
};

/** Sends what was signed, and has the form follow it. */
export function useVaultSending({
  flowKey,
  session,
  own,
  reports,
  handleError,
  returnToForm,
}: Options) {
  const { isSigned, isThere } = own;
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  const [isSending, setIsSending] = useState(false);
  const { review, accountKey = '' } = session ?? {};
  const followed = useRef<string>(undefined);

  /** Has the form follow what a server has had, also when the answer got lost. */
  const follow = (txid: string, nonce?: string) => {
    if (!review || !selectAccountByKey(getState(), accountKey)) return;
    const known = selectTransactionByAccountKeyAndTxid(getState(), accountKey, txid);
    const sentNonce = known?.ethereumSpecific?.nonce ?? (nonce ? Number(nonce) : undefined);
    const { fee } = review.feeLevel;
    followed.current = txid;
    dispatch(yieldActions.setPendingTx({ flowKey, txid, fee, nonce: sentNonce }));
  };

  const send = async (): Promise<string | undefined> => {
    const state = getState();
    const account = selectAccountByKey(state, accountKey);
    if (!account || !isSigned || !review) return undefined;
    setIsSending(true);
    const what = selectSigning(state)?.what;
    reports.sent();
    const pushed = await dispatch(
      pushSendFormTransactionThunk({
        selectedAccount: account,
        isMevProtectionEnabled: selectIsMevProtected(state),
      }),
    );
    const outcome = { account, flow: FLOWS[review.step] };
    if (!pushSendFormTransactionThunk.fulfilled.match(pushed)) {
      dispatch(transactionsActions.transactionBroadcastStatus({ ...outcome, status: 'error' }));
      reports.failed('push-failed');
      const failure = pushed.payload as SendFormError | undefined;
      if (isThere.current) {
        setIsSending(false);
        handleError(failure);
      } else if (failure?.error !== 'push-transaction-uncertain' && followed.current)
        // The form has waited for it since.
        dispatch(
          yieldActions.settlePendingTx({ flowKey, txid: followed.current, failure: 'refused' }),
        );
      return undefined;
    }
    const { txid } = pushed.payload.payload;
    dispatch(
      transactionsActions.transactionBroadcastStatus({ ...outcome, status: 'success', txid }),
    );
    // On the way out the transaction was followed already.
    if (!isThere.current) return txid;
    follow(txid, what?.kind === 'transaction' ? what.nonce : undefined);
    returnToForm();
    return txid;
  };
  return { isSending, send, follow };
}
