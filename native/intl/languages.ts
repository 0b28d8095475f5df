import { LANGUAGES as ALL, type Language } from '@velto-common/wallet-constants';

export const DEFAULT_LOCALE = 'en-US';

/** The languages the app offers, in the order of the picker. */
export const LANGUAGES = {
  'id-ID': ALL['id-ID'],
  'cs-CZ': ALL['cs-CZ'],
  'de-DE': ALL['de-DE'],
  'en-US': ALL['en-US'],
  'es-ES': ALL['es-ES'],
  'fr-FR': ALL['fr-FR'],
  'pt-BR': ALL['pt-BR'],
  'ja-JP': ALL['ja-JP'],
  'zh-CN': ALL['zh-CN'],
} satisfies Record<string, Language>;

export type LanguageCode = keyof typeof LANGUAGES;

export const isLanguageCode = (tag: string): tag is LanguageCode => Object.hasOwn(LANGUAGES, tag);

export const isOfficiallySupportedLanguage = (tag: string): tag is LanguageCode =>
  isLanguageCode(tag) && LANGUAGES[tag].type === 'official';

/** The offered language that comes closest to a phone's tag: "de-AT" reads Deutsch. */
export function toSupportedLanguage(tag: string): LanguageCode {
  if (isLanguageCode(tag)) return tag;
  const [language] = tag.split('-');
  const languages: [string, Language][] = Object.entries(LANGUAGES);
  const found = languages.find(([code, { nameInOsStartsWith }]) =>
    // Phones name Chinese by its script, and who reads one script may not read the other.
    nameInOsStartsWith ? tag.startsWith(nameInOsStartsWith) : code.split('-')[0] === language,
  );
  return (found?.[0] as LanguageCode | undefined) ?? DEFAULT_LOCALE;
}
