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
import { type RefObject, useState } from 'react';
import { useStore } from 'react-redux';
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
  isSigned: boolean;
  /** The review's screen is still open. */
  isThere: RefObject<boolean>;
  reports: ReturnType<typeof useReportReview>;
  handleError: (failure?: SendFormError) => void;
  returnToForm: () => void;
};

/** Sends what was signed, and has the form follow it. */
export function useVaultSending({
  flowKey,
  session,
  isSigned,
  isThere,
  reports,
  handleError,
  returnToForm,
}: Options) {
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  const [isSending, setIsSending] = useState(false);
  const { review, accountKey = '' } = session ?? {};

  /** Has the form follow what a server has had, also when the answer got lost. */
  const follow = (txid: string, nonce?: string) => {
    if (!review || !selectAccountByKey(getState(), accountKey)) return;
    const known = selectTransactionByAccountKeyAndTxid(getState(), accountKey, txid);
    const sentNonce = known?.ethereumSpecific?.nonce ?? (nonce ? Number(nonce) : undefined);
    const { fee } = review.feeLevel;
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
      if (!isThere.current) return undefined;
      setIsSending(false);
      handleError(pushed.payload as SendFormError | undefined);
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
