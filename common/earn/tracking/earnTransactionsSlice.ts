// This slice keeps what earn flows have sent, until it is known what came of it.
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { accountsActions } from '@velto-common/accounts';
import type { RootState } from '@velto-common/redux-utils';
import { transactionsActions } from '@velto-common/transactions';
import type { AccountKey } from '@velto-common/wallet-types';

/** Each flow has a kind of notification that tells of its confirmation. Steps that are nobody's goal have none. */
export const EARN_TRANSACTION_TOAST_TYPE = {
  stake: 'tx-staked',
  unstake: 'tx-unstaked',
  claim: 'tx-claimed',
  withdraw: 'tx-withdrawn',
  vote: 'tx-voted',
  'yield-deposit': 'tx-yield-deposit',
  'yield-withdraw': 'tx-yield-withdraw',
  'yield-redeem': 'tx-yield-withdraw',
  'merkl-claim': 'tx-yield-claim',
  approve: null,
  revoke: null,
  wrap: null,
  unwrap: null,
} as const;
export type EarnTransactionFlow = keyof typeof EARN_TRANSACTION_TOAST_TYPE;

const isEarnFlow = (flow: string): flow is EarnTransactionFlow =>
  Object.hasOwn(EARN_TRANSACTION_TOAST_TYPE, flow);

type Sent = { accountKey: AccountKey; txid: string };

export type EarnTransactionTracking = Sent & {
  flow: EarnTransactionFlow;
  isCancellation: boolean;
  isRbf: boolean;
  /** An EVM transaction keeps its nonce when a raised fee gives it another id. */
  nonce?: number;
};

type EarnTransactionsState = Record<string, EarnTransactionTracking>;

declare module '@velto-common/redux-utils' {
  interface WalletState {
    earnTransactions: EarnTransactionsState;
  }
}

export const earnTransactionsInitialState: EarnTransactionsState = {};

export const getEarnTransactionKey = ({ accountKey, txid }: Sent): string =>
  `${accountKey}:${txid}`;

const slice = createSlice({
  name: 'earnTransactions',
  initialState: earnTransactionsInitialState,
  reducers: {
    untrackEarnTransaction(state, { payload }: PayloadAction<Sent>) {
      delete state[getEarnTransactionKey(payload)];
    },
    learnNonce(state, { payload }: PayloadAction<Sent & { nonce: number }>) {
      const tracked = state[getEarnTransactionKey(payload)];
      if (tracked) tracked.nonce = payload.nonce;
    },
  },
  extraReducers: (builder) =>
    builder
      .addCase(transactionsActions.transactionBroadcastStatus, (state, { payload }) => {
        if (payload.status !== 'success' || !isEarnFlow(payload.flow)) return;
        const { account, txid, flow, isCancellation = false, isRbf = false } = payload;
        const accountKey = account.key;
        state[getEarnTransactionKey({ accountKey, txid })] = {
          accountKey,
          txid,
          flow,
          isCancellation,
          isRbf,
        };
      })
      .addCase(accountsActions.removeAccount, (state, { payload }) => {
        const removed = payload.map(({ key }) => key);
        for (const [key, { accountKey }] of Object.entries(state))
          if (removed.includes(accountKey)) delete state[key];
      }),
});

export const earnTransactionsActions = slice.actions;
export const earnTransactionsReducer = slice.reducer;

export const selectTrackedEarnTransaction = (
  { wallet }: RootState,
  accountKey: AccountKey,
  txid: string,
): EarnTransactionTracking | undefined =>
  wallet.earnTransactions[getEarnTransactionKey({ accountKey, txid })];
