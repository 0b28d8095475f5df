// When each account was last read from its backend, so that nobody asks again at once.
import { createAction, createReducer } from '@reduxjs/toolkit';
import type { RootState } from '@velto-common/redux-utils';
import type { AccountKey } from '@velto-common/wallet-types';
import { ACCOUNTS_MODULE_PREFIX, accountsActions } from './accountsSlice';

const STALE_AFTER_MS = 5000;

/** Milliseconds since the epoch, by account key. */
export type AccountsRefreshTimeState = Record<AccountKey, number>;

declare module '@velto-common/redux-utils' {
  interface WalletState {
    accountsRefreshTime: AccountsRefreshTimeState;
  }
}

export const accountsRefreshTimeInitialState: AccountsRefreshTimeState = {};

export const accountRefreshed = createAction<AccountKey>(
  `${ACCOUNTS_MODULE_PREFIX}/accountRefreshed`,
);

export const accountsRefreshTimeReducer = createReducer(
  accountsRefreshTimeInitialState,
  (builder) => {
    const { createAccount, updateAccount, removeAccount } = accountsActions;
    builder
      .addCase(createAccount, (state, { payload }) => {
        state[payload.account.key] = Date.now();
      })
      .addCase(updateAccount, (state, { payload }) => {
        state[payload.account.key] = Date.now();
      })
      .addCase(accountRefreshed, (state, { payload }) => {
        state[payload] = Date.now();
      })
      .addCase(removeAccount, (state, { payload }) => {
        for (const { key } of payload) delete state[key];
      });
  },
);

export const selectAccountRefreshTime = (
  { wallet }: RootState,
  accountKey: AccountKey,
): number | undefined => wallet.accountsRefreshTime[accountKey];

export function isAccountStaleSelector(state: RootState, accountKey: AccountKey): boolean {
  const refreshedAt = selectAccountRefreshTime(state, accountKey);
  return refreshedAt === undefined || Date.now() - refreshedAt >= STALE_AFTER_MS;
}
