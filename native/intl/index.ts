export { useIntl } from 'react-intl';
export { isTranslationKey, type TranslationKey } from './catalogue';
export { IntlProviderForTests, StatelessIntlProvider } from './englishProviders';
export { IntlProvider } from './IntlProvider';
export { isLanguageCode, LANGUAGES } from './languages';
export {
  type AppLocaleCode,
  localeReducer,
  selectAppLocaleCode,
  selectAreDebugTranslationKeysDisplayed,
  selectLocale,
  selectSupportedLanguageLocale,
  setAppLocaleCode,
  setAreDebugTranslationKeysDisplayed,
} from './localeSlice';
export { useOpenList } from './openList';
export { type Translate, Translation, useTranslate } from './Translation';
export { getMessagesForLocale } from './translations';
