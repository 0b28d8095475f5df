import { isKnownCountryCode, selectCountryCode } from '@velto-common/geolocation';
import {
  Feature,
  getRegionRestrictedCountries,
  getTradingResidenceWhitelist,
  selectFeatureConfig,
  selectIsFeatureEnabled,
} from '@velto-common/message-system';
import type { RootState } from '@velto-common/redux-utils';
import type { TradingType } from '../records/quotes';
import { isCountrySubdivisionEmpty, selectTradingResidence } from './residenceSlice';

/** A tag like "en-US" names a country after its language. A language alone tells of none. */
function selectLocaleCountry({ locale }: RootState): string | undefined {
  const { appLocaleCode, systemLocaleCode } = locale;
  const tag = appLocaleCode === 'system' ? systemLocaleCode : appLocaleCode;
  const country = tag.split('-')[1]?.toUpperCase();
  return country && isKnownCountryCode(country) ? country : undefined;
}

/** The phone's own settings tell where the law forbids trading. */
export function selectIsRegionRestricted(state: RootState): boolean {
  const { presenceRestriction } = Feature.regions;
  if (!selectIsFeatureEnabled(state, presenceRestriction, false)) return false;
  const country = selectLocaleCountry(state);
  const restricted = getRegionRestrictedCountries(selectFeatureConfig(state, presenceRestriction));
  return country !== undefined && restricted.includes(country);
}

export const selectIsTradingTypeEnabled = (state: RootState, type: TradingType): boolean =>
  selectIsFeatureEnabled(state, Feature.trading[type], true);

const TYPES: TradingType[] = ['buy', 'sell', 'exchange', 'concierge'];

export const selectIsTradingResidenceSelectionAvailable = (state: RootState): boolean =>
  !selectIsRegionRestricted(state) && TYPES.some((type) => selectIsTradingTypeEnabled(state, type));

export const selectIsTradingResidenceWhitelistRequired = (state: RootState): boolean =>
  selectIsFeatureEnabled(state, Feature.trading.restrictions.residenceWhitelistRequired, false);

/** A list of allowed countries counts whole countries: there nobody is asked for a part of one. */
export const selectIsTradingSubdivisionMissing = (
  state: RootState,
  country: string | undefined,
  subdivision: string | undefined,
): boolean =>
  !selectIsTradingResidenceWhitelistRequired(state) &&
  isCountrySubdivisionEmpty(country, subdivision);

/** The user's own word counts, else where the phone seems to be. */
export function selectTradingCountry(state: RootState): string | undefined {
  const { country } = selectTradingResidence(state);
  if (country) return country;
  const located = selectCountryCode(state) ?? '';
  return isKnownCountryCode(located) ? located : undefined;
}

/** A country has to be on the list, and chosen by the user, only where the rules ask for it. */
export function selectIsTradingCountryRefused(state: RootState): boolean {
  if (!selectIsTradingResidenceWhitelistRequired(state)) return false;
  const { country } = selectTradingResidence(state);
  const { residenceWhitelistRequired } = Feature.trading.restrictions;
  const allowed = getTradingResidenceWhitelist(
    selectFeatureConfig(state, residenceWhitelistRequired),
  );
  return !country || !allowed.includes(country);
}
