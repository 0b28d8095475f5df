import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import {
  type CountryCode,
  isKnownCountryCode,
  subdivisionsByCountry,
} from '@velto-common/geolocation';
import type { RootState } from '@velto-common/redux-utils';

type TradingResidenceState = {
  country: CountryCode | null;
  countrySubdivision: string | null;
  /** The user was asked when the app was new, whatever the answer. */
  wasOnboardingVisited: boolean;
};

declare module '@velto-common/redux-utils' {
  interface RootState {
    tradingResidence: TradingResidenceState;
  }
}

const initialState: TradingResidenceState = {
  country: null,
  countrySubdivision: null,
  wasOnboardingVisited: false,
};

type Residence = Pick<TradingResidenceState, 'country' | 'countrySubdivision'>;

const residenceSlice = createSlice({
  name: '@trading/residence',
  initialState,
  reducers: {
    setResidence: (state, { payload }: PayloadAction<Residence>) => ({ ...state, ...payload }),
    setOnboardingVisited(state) {
      state.wasOnboardingVisited = true;
    },
  },
});

export const residenceReducer = residenceSlice.reducer;
export const residenceActions = residenceSlice.actions;

export const selectTradingResidence = (state: RootState) => state.tradingResidence;
export const selectIsTradingCountrySet = (state: RootState): boolean =>
  state.tradingResidence.country !== null;

/** Some providers serve only parts of a country, so there the part has to be known as well. */
export const isCountrySubdivisionEmpty = (
  country: string | null | undefined,
  subdivision: string | null | undefined,
): boolean =>
  Boolean(country) &&
  isKnownCountryCode(country as string) &&
  (subdivisionsByCountry[country as CountryCode]?.length ?? 0) > 0 &&
  !subdivision;
