export { CountryFlag, CountrySheet, useCountryName } from './CountryPicker';
export { SettingsTradingLocationScreen, TradingLocationModalScreen } from './screens';
export { CountrySubdivisionSheet, useCountrySubdivisionPickerControls } from './subdivisions';
export { OnboardingButtons, TradingLocationSettings } from './TradingLocationSettings';
export { useAskTradingLocation } from './useAskTradingLocation';
