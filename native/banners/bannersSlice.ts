// Which banners the user has closed: they never come back.
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { RootState } from '@velto-common/redux-utils';
import type { NetworkSymbol } from '@velto-networks/core';

/**
 * In the flags named Closed, true hides something for good, while the feedback flag works the
 * other way round: true means that it is wanted. Holiday and earn banners are kept by name and by
 * network, since one flag could not tell them apart.
 */
export type BannersState = {
  isDefiYieldPromoBannerClosed: boolean;
  isEthVaultPromoBannerClosed: boolean;
  isTradingExperiencePromoBannerClosed: boolean;
  isZn7PromoBannerClosed: boolean;
  isGetKorvelBannerClosed: boolean;
  /** Their names. */
  closedHolidayBanners: string[];
  /** By network. */
  closedEarnBanners: Partial<Record<NetworkSymbol, boolean>>;
  isStellarLimitedHistoryBannerClosed: boolean;
  isSolanaLimitedHistoryBannerClosed: boolean;
  /** From the end of a device's set-up until it is closed. */
  isOnboardingFeedbackBannerEnabled: boolean;
};

/**
 * Adds the key to the shared state type, so that selectors here are typed without importing the
 * store. This is for the compiler only: the reducer has to be mounted under this very name for the
 * selectors to find their data.
 */
declare module '@velto-common/redux-utils' {
  interface RootState {
    banners: BannersState;
  }
}

export const bannersInitialState: BannersState = {
  isDefiYieldPromoBannerClosed: false,
  isEthVaultPromoBannerClosed: false,
  isTradingExperiencePromoBannerClosed: false,
  isZn7PromoBannerClosed: false,
  isGetKorvelBannerClosed: false,
  closedHolidayBanners: [],
  closedEarnBanners: {},
  isStellarLimitedHistoryBannerClosed: false,
  isSolanaLimitedHistoryBannerClosed: false,
  isOnboardingFeedbackBannerEnabled: false,
};

/**
 * Reducers may write to the state directly, since Redux Toolkit runs them on an Immer draft and
 * produces a new state from it.
 */
const slice = createSlice({
  name: 'banners',
  initialState: bannersInitialState,
  reducers: {
    // Like the other closing actions, it has no counterpart that opens the banner again.
    setIsDefiYieldPromoBannerClosed(state) {
      state.isDefiYieldPromoBannerClosed = true;
    },
    setIsEthVaultPromoBannerClosed(state) {
      state.isEthVaultPromoBannerClosed = true;
    },
    setIsTradingExperiencePromoBannerClosed(state) {
      state.isTradingExperiencePromoBannerClosed = true;
    },
    setIsZn7PromoBannerClosed(state) {
      state.isZn7PromoBannerClosed = true;
    },
    setIsGetKorvelBannerClosed(state) {
      state.isGetKorvelBannerClosed = true;
    },
    // Appends without looking for the name first, so a name sent twice stands in the list twice.
    setIsHolidayBannerClosed(state, { payload }: PayloadAction<string>) {
      state.closedHolidayBanners.push(payload);
    },
    // Closing the same network again changes nothing, as the entry is already true.
    setIsEarnBannerClosed(state, { payload }: PayloadAction<NetworkSymbol>) {
      state.closedEarnBanners[payload] = true;
    },
    setIsStellarLimitedHistoryBannerClosed(state) {
      state.isStellarLimitedHistoryBannerClosed = true;
    },
    setIsSolanaLimitedHistoryBannerClosed(state) {
      state.isSolanaLimitedHistoryBannerClosed = true;
    },
    // Takes a value, unlike the closing flags, because this banner is switched on as well as off.
    setIsOnboardingFeedbackBannerEnabled(state, { payload }: PayloadAction<boolean>) {
      state.isOnboardingFeedbackBannerEnabled = payload;
    },
  },
});

export const bannersReducer = slice.reducer;
export const {
  setIsDefiYieldPromoBannerClosed,
  setIsEthVaultPromoBannerClosed,
  setIsTradingExperiencePromoBannerClosed,
  setIsZn7PromoBannerClosed,
  setIsGetKorvelBannerClosed,
  setIsHolidayBannerClosed,
  setIsEarnBannerClosed,
  setIsStellarLimitedHistoryBannerClosed,
  setIsSolanaLimitedHistoryBannerClosed,
  setIsOnboardingFeedbackBannerEnabled,
} = slice.actions;

/**
 * A network that was never closed has no entry, and the comparison turns that undefined into
 * false.
 */
export const selectIsEarnBannerClosed = ({ banners }: RootState, symbol: NetworkSymbol): boolean =>
  banners.closedEarnBanners[symbol] === true;
export const selectIsStellarLimitedHistoryBannerClosed = ({ banners }: RootState): boolean =>
  banners.isStellarLimitedHistoryBannerClosed;
export const selectIsSolanaLimitedHistoryBannerClosed = ({ banners }: RootState): boolean =>
  banners.isSolanaLimitedHistoryBannerClosed;
export const selectIsOnboardingFeedbackBannerEnabled = ({ banners }: RootState): boolean =>
  banners.isOnboardingFeedbackBannerEnabled;
