import { getEnglishMessages, type MessageMap } from './catalogue';
import { DEFAULT_LOCALE, type LanguageCode } from './languages';

const catalogues: Record<Exclude<LanguageCode, typeof DEFAULT_LOCALE>, () => MessageMap> = {
  'id-ID': () => ({}),
  'cs-CZ': () => ({}),
  'de-DE': () => ({}),
  'es-ES': () => ({}),
  'fr-FR': () => ({}),
  'pt-BR': () => ({}),
  'ja-JP': () => ({}),
  'zh-CN': () => ({}),
};

const known = new Map<LanguageCode, MessageMap>();

/** All texts of a language, with the English one wherever it has none yet. */
export function getMessagesForLocale(language: LanguageCode): MessageMap {
  const cached = known.get(language);
  if (cached) return cached;
  const messages =
    language === DEFAULT_LOCALE
      ? getEnglishMessages()
      : { ...getEnglishMessages(), ...catalogues[language]() };
  known.set(language, messages);
  return messages;
}
