export const DEFAULT_LOCALE = 'en-US';

type Language = {
  /** A flag. */
  icon: string;
  /** What its speakers call it. */
  name: string;
  en: string;
  type: 'official' | 'community';
  /** Where phones name it otherwise than by its tag. */
  nameInOsStartsWith?: string;
};

/** The languages the app offers, in the order of the picker. */
export const LANGUAGES = {
  'id-ID': { icon: 'ID', name: 'Bahasa Indonesia', en: 'Indonesian', type: 'official' },
  'cs-CZ': { icon: 'CZ', name: 'Čeština', en: 'Czech', type: 'official' },
  'de-DE': { icon: 'DE', name: 'Deutsch', en: 'German', type: 'official' },
  'en-US': { icon: 'US', name: 'English', en: 'English', type: 'official' },
  'es-ES': { icon: 'ES', name: 'Español', en: 'Spanish', type: 'official' },
  'fr-FR': { icon: 'FR', name: 'Français', en: 'French', type: 'official' },
  'pt-BR': { icon: 'BR', name: 'Português (BR)', en: 'Portuguese (BR)', type: 'official' },
  'ja-JP': { icon: 'JP', name: '日本語', en: 'Japanese', type: 'official' },
  'zh-CN': {
    icon: 'CN',
    name: '中文(简体)',
    en: 'Chinese Simplified',
    type: 'official',
    nameInOsStartsWith: 'zh-Hans',
  },
} satisfies Record<string, Language>;

export type LanguageCode = keyof typeof LANGUAGES;

const isLanguageCode = (tag: string): tag is LanguageCode => Object.hasOwn(LANGUAGES, tag);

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
