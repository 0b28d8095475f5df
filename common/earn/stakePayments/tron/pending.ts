// Here stand Tron transactions on their way, and the wait for what they have changed.
import { captureException, resolveAfter } from '@korvel/utils';
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { fetchAndUpdateAccountThunk } from '@velto-common/account-sync';
import { accountsActions, selectAccountRefreshTime } from '@velto-common/accounts';
import { earnStakingWorkerBaseUrl, reportStakingTxIds } from '@velto-common/earn-staking-api';
import { createThunk } from '@velto-common/redux-utils';
import { TRON_STAKE_MODULE, type TronFlow } from '@velto-common/staking';
import type { AccountKey } from '@velto-common/wallet-types';

/** An account has one transaction of each flow at a time. */
type TronStakeState = Partial<Record<AccountKey, Partial<Record<TronFlow, string>>>>;
type Pending = { accountKey: AccountKey; flow: TronFlow; txid: string };

declare module '@velto-common/redux-utils' {
  interface WalletState {
    tronStake: TronStakeState;
  }
}

const tronStakeInitialState: TronStakeState = {};

const slice = createSlice({
  name: TRON_STAKE_MODULE,
  initialState: tronStakeInitialState,
  reducers: {
    pendingTransactionSent(state, { payload }: PayloadAction<Pending>) {
      const { accountKey, flow, txid } = payload;
      state[accountKey] = { ...state[accountKey], [flow]: txid };
    },
    pendingTransactionConfirmed(state, { payload }: PayloadAction<Pending>) {
      const { accountKey, flow, txid } = payload;
      const ofAccount = state[accountKey];
      // A newer transaction of the same flow goes on.
      if (ofAccount?.[flow] === txid) delete ofAccount[flow];
    },
  },
  extraReducers: (builder) =>
    builder.addCase(accountsActions.removeAccount, (state, { payload }) => {
      for (const { key } of payload) delete state[key];
    }),
});

export const tronStakeActions = slice.actions;
export const tronStakeReducer = slice.reducer;

const MOST_REFRESHES = 4;

/** Waits until the account has been read anew: a backend shows a block's changes a moment later. */
export const confirmTronPendingTransactionThunk = createThunk(
  `${TRON_STAKE_MODULE}/confirmTronPendingTransactionThunk`,
  async (
    { retryDelayMs, ...pending }: Pending & { retryDelayMs: number },
    { dispatch, getState },
  ): Promise<void> => {
    const { accountKey } = pending;
    const read = () => selectAccountRefreshTime(getState(), accountKey) ?? 0;
    const before = read();
    for (let left = MOST_REFRESHES; left > 0; left--) {
      await dispatch(fetchAndUpdateAccountThunk({ accountKey }));
      if (read() > before) break;
      if (left > 1) await resolveAfter(retryDelayMs);
    }
    dispatch(tronStakeActions.pendingTransactionConfirmed(pending));
  },
);

/** Tells the worker of a vote. Whatever comes of that, the vote counts. */
export async function reportTronVoteTxId(txid: string): Promise<boolean> {
  try {
    await reportStakingTxIds({ body: { txid, network: 'tron', kind: 'vote' } });
    return true;
  } catch (error) {
    const message = 'Failed to report Tron staking txid to the Earn API.';
    captureException(new Error(message), {
      tags: {
        'error.code': 'tron_staking_txid_report_failed',
        'error.source': await earnStakingWorkerBaseUrl.get(),
        'error.kind': 'vote',
      },
      extra: { errorMessage: error instanceof Error ? error.message : String(error) },
    });
    return false;
  }
}
