import { fetchAndUpdateAccountThunk } from '@velto-common/account-sync';
import { selectAccountByKey } from '@velto-common/accounts';
import { createThunk } from '@velto-common/redux-utils';
import {
  pushSendFormTransactionThunk,
  type SendFailure,
  selectIsSigningWanted,
} from '@velto-common/send';
import { DEFAULT_VALUES } from '@velto-common/wallet-constants';
import type { AccountKey, FinalTransaction, FormState } from '@velto-common/wallet-types';
import { cleanupSendFormThunk, signTransactionNativeThunk } from '@velto-native/send/signing';

type Change = {
  accountKey: AccountKey;
  /** The asset's key, such as "USDC-GA5Z…". */
  tokenContract: string;
  isRemoval: boolean;
  /** Stroops. */
  fee: string;
};

/** Has the device sign that the account holds a token from now on, or no more, and sends that. */
export const changeStellarTrustlineThunk = createThunk<string, Change, SendFailure>(
  'stellarToken/changeTrustline',
  async (
    { accountKey, tokenContract: contract, isRemoval, fee },
    { dispatch, getState, rejectWithValue },
  ) => {
    const formState: FormState = {
      ...DEFAULT_VALUES,
      stellarTrustline: { contract, isRemoval },
    };
    const feeLevel = {
      type: 'final',
      fee,
      feePerByte: fee,
      totalSpent: fee,
      bytes: 0,
      inputs: [],
      outputs: [],
      outputsPermutation: [],
    } as FinalTransaction;
    try {
      const details = { flow: 'trustLine', purpose: contract } as const;
      const signed = await dispatch(
        signTransactionNativeThunk({ accountKey, feeLevel, formState, details }),
      );
      if (!signTransactionNativeThunk.fulfilled.match(signed))
        return rejectWithValue(signed.payload ?? { error: 'sign-transaction-failed' });
      const selectedAccount = selectAccountByKey(getState(), accountKey);
      if (!selectedAccount) return rejectWithValue({ error: 'push-transaction-failed' });
      const sent = await dispatch(
        pushSendFormTransactionThunk({ selectedAccount, isMevProtectionEnabled: false }),
      );
      if (!pushSendFormTransactionThunk.fulfilled.match(sent))
        return rejectWithValue(sent.payload ?? { error: 'push-transaction-failed' });
      return sent.payload.payload.txid;
    } finally {
      // A user who left while the network was slow may be signing another payment by now.
      if (selectIsSigningWanted(getState(), feeLevel))
        dispatch(cleanupSendFormThunk({ accountKey, shouldDeleteDraft: false }));
      // The network tells of new blocks alone, and not often. After a lost answer the account itself knows.
      dispatch(fetchAndUpdateAccountThunk({ accountKey }));
    }
  },
);
