export { useIntl } from 'react-intl';
export {
  flatten,
  isTranslationKey,
  type MessageMap,
  messages,
  type Translated,
  type TranslationKey,
} from './catalogue';
export { IntlProviderForTests, StatelessIntlProvider } from './englishProviders';
export { getTranslation } from './getTranslation';
export { IntlProvider, useSystemLocaleListener, useTranslatedMessages } from './IntlProvider';
export {
  DEFAULT_LOCALE,
  isLanguageCode,
  isOfficiallySupportedLanguage,
  LANGUAGES,
  type LanguageCode,
} from './languages';
export {
  type AppLocaleCode,
  type LocaleState,
  localeReducer,
  selectAppLocaleCode,
  selectAreDebugTranslationKeysDisplayed,
  selectLocale,
  selectSupportedLanguageLocale,
  setAppLocaleCode,
  setAreDebugTranslationKeysDisplayed,
  setSystemLocaleCode,
} from './localeSlice';
export { type Translate, Translation, type TranslationProps, useTranslate } from './Translation';
export { getMessagesForLocale } from './translations';
