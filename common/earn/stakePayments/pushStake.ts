import { selectAccountByKey } from '@velto-common/accounts';
import { createThunk } from '@velto-common/redux-utils';
import { pushSendFormTransactionThunk } from '@velto-common/send';
import { transactionsActions } from '@velto-common/transactions';
import { selectIsMevProtectionEnabled } from '@velto-common/wallet-settings';
import type { AccountKey, SendFormError } from '@velto-common/wallet-types';
import { STAKE_MODULE_PREFIX } from '../stakingRates/stakeSlice';

type Push = {
  accountKey: AccountKey;
  /** The type names the earn flow that the transaction belongs to. */
  stakeType: string;
  isMevProtectionFeatureEnabled: boolean;
};

const PUSH = 'pushStakeTransactionThunk';

export const pushStakeTransactionThunk = createThunk<
  { txid: string },
  Push,
  { rejectValue: SendFormError }
>(
  `${STAKE_MODULE_PREFIX}/${PUSH}`,
  async (
    { accountKey, stakeType, isMevProtectionFeatureEnabled },
    { dispatch, getState, rejectWithValue },
  ) => {
    const account = selectAccountByKey(getState(), accountKey);
    if (!account) {
      const message = 'Account not found.';
      console.error(new Error(`${PUSH}: ${message}`));
      return rejectWithValue({ error: 'sign-transaction-failed', message });
    }
    const isMevProtectionEnabled =
      account.networkType === 'ethereum' &&
      selectIsMevProtectionEnabled(getState()) &&
      isMevProtectionFeatureEnabled;
    const pushed = await dispatch(
      pushSendFormTransactionThunk({ selectedAccount: account, isMevProtectionEnabled }),
    );
    const outcome = { account, flow: stakeType };
    if (pushSendFormTransactionThunk.fulfilled.match(pushed)) {
      const { txid } = pushed.payload.payload;
      dispatch(
        transactionsActions.transactionBroadcastStatus({ ...outcome, status: 'success', txid }),
      );
      return { txid };
    }
    dispatch(transactionsActions.transactionBroadcastStatus({ ...outcome, status: 'error' }));
    const failure: SendFormError = pushed.payload ?? {
      error: 'push-transaction-failed',
      message: pushed.error.message,
    };
    console.error(new Error(`${PUSH}: Push transaction failed with code: ${failure.error}`));
    return rejectWithValue(failure);
  },
);
