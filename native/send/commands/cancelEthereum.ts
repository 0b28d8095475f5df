import { selectAccountByKey } from '@velto-common/accounts';
import { selectIsMevProtected } from '@velto-common/mev';
import { createThunk } from '@velto-common/redux-utils';
import {
  type ComposedEvmCancel,
  type PushResult,
  pushSendFormTransactionThunk,
  type SendFailure,
  selectIsSigningWanted,
} from '@velto-common/send';
import type { AccountKey } from '@velto-common/wallet-types';
import { cleanupSendFormThunk } from './drafts';
import { SEND_MODULE_PREFIX } from './prefix';
import { signTransactionNativeThunk } from './signTransaction';

/** Puts the composed cancellation in the place of the pending payment. */
export const signAndPushEvmCancelTransactionThunk = createThunk<
  PushResult,
  ComposedEvmCancel & { accountKey: AccountKey },
  SendFailure
>(
  `${SEND_MODULE_PREFIX}/signAndPushEvmCancelTransactionThunk`,
  async (
    { accountKey, composedCancelTx, cancelFormState },
    { dispatch, getState, rejectWithValue },
  ) => {
    const selectedAccount = selectAccountByKey(getState(), accountKey);
    if (!selectedAccount)
      return rejectWithValue({ error: 'sign-transaction-failed', message: 'Account not found.' });
    try {
      const signed = await dispatch(
        signTransactionNativeThunk({
          accountKey,
          feeLevel: composedCancelTx,
          formState: cancelFormState,
          details: { purpose: composedCancelTx.prevTxid },
        }),
      );
      if (!signTransactionNativeThunk.fulfilled.match(signed))
        return rejectWithValue(signed.payload ?? { error: 'sign-transaction-failed' });
      const state = getState();
      const isMevProtectionEnabled = selectIsMevProtected(state);
      const pushed = await dispatch(
        pushSendFormTransactionThunk({ selectedAccount, isMevProtectionEnabled }),
      );
      return pushSendFormTransactionThunk.fulfilled.match(pushed)
        ? pushed.payload
        : rejectWithValue(pushed.payload ?? { error: 'push-transaction-failed' });
    } finally {
      // A user who left while the network was slow may be signing another payment by now. What the user was
      // writing to somebody else stays as well.
      if (selectIsSigningWanted(getState(), composedCancelTx))
        dispatch(cleanupSendFormThunk({ accountKey, shouldDeleteDraft: false }));
    }
  },
);
