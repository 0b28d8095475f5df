// The user accepts once for each account and each way to earn what that way is about. Here stands what is
// accepted.
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { accountsActions } from '@velto-common/accounts';
import type { RootState } from '@velto-common/redux-utils';
import type { AccountKey } from '@velto-common/wallet-types';

type EarnOnboardingState = Record<AccountKey, string[]>;

declare module '@velto-common/redux-utils' {
  interface WalletState {
    earnOnboarding: EarnOnboardingState;
  }
}

export type EarnOpportunity =
  { type: 'staking'; provider: string } | { type: 'yield'; vaultAddress: string };

export const getEarnOpportunityKey = (opportunity: EarnOpportunity): string =>
  opportunity.type === 'staking'
    ? `staking:${opportunity.provider}`
    : `yield:${opportunity.vaultAddress.toLowerCase()}`;

export const earnOnboardingInitialState: EarnOnboardingState = {};

const slice = createSlice({
  name: 'earnOnboarding',
  initialState: earnOnboardingInitialState,
  reducers: {
    confirmEarnOnboarding(
      state,
      { payload }: PayloadAction<{ accountKey: AccountKey; opportunity: string }>,
    ) {
      const { accountKey, opportunity } = payload;
      const confirmed = state[accountKey] ?? [];
      if (!confirmed.includes(opportunity)) state[accountKey] = [...confirmed, opportunity];
    },
  },
  extraReducers: (builder) =>
    builder.addCase(accountsActions.removeAccount, (state, { payload }) => {
      for (const { key } of payload) delete state[key];
    }),
});

export const earnOnboardingReducer = slice.reducer;
export const earnOnboardingActions = slice.actions;

export const selectIsEarnOnboardingConfirmed = (
  { wallet }: RootState,
  accountKey: AccountKey | undefined,
  opportunity: string | undefined,
): boolean =>
  Boolean(accountKey && opportunity && wallet.earnOnboarding[accountKey]?.includes(opportunity));
