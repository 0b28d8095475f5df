import { Translation } from '@velto-native/intl';
import { SettingsPage } from '../SettingsPage';
import { ColorSchemePicker } from './ColorSchemePicker';
import { BitcoinUnitsSelector, CurrencySelector, LanguageSelector } from './selectors';

export const SettingsPreferencesScreen = () => (
  <SettingsPage title={<Translation id="moduleSettings.preferences.title" />}>
    <LanguageSelector />
    <CurrencySelector />
    <BitcoinUnitsSelector />
    <ColorSchemePicker />
  </SettingsPage>
);
