export {
  type CountryCode,
  countries,
  isKnownCountryCode,
  subdivisionsByCountry,
} from './countries';
export { getCountryName } from './countryNames';
export {
  fetchCountryCodeThunk,
  geolocationActions,
  geolocationReducer,
  selectCountryCode,
} from './geolocationSlice';
