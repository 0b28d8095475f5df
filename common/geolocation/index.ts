export {
  type CountryCode,
  countries,
  isKnownCountryCode,
  subdivisionsByCountry,
} from './countries';
export { getCountryName } from './countryNames';
export {
  fetchCountryCodeThunk,
  GEOLOCATION_PREFIX,
  type GeolocationState,
  geolocationActions,
  geolocationInitialState,
  geolocationReducer,
  selectCountryCode,
} from './geolocationSlice';
