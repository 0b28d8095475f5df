import { flatten, getEnglishMessages, type MessageMap } from './catalogue';
import { DEFAULT_LOCALE, type LanguageCode } from './languages';
import { messages as cs } from './messages/cs';
import { messages as de } from './messages/de';
import { messages as es } from './messages/es';
import { messages as fr } from './messages/fr';
import { messages as id } from './messages/id';
import { messages as ja } from './messages/ja';
import { messages as pt } from './messages/pt';
import { messages as zh } from './messages/zh';

export const catalogues: Record<Exclude<LanguageCode, typeof DEFAULT_LOCALE>, () => MessageMap> = {
  'id-ID': () => flatten(id),
  'cs-CZ': () => flatten(cs),
  'de-DE': () => flatten(de),
  'es-ES': () => flatten(es),
  'fr-FR': () => flatten(fr),
  'pt-BR': () => flatten(pt),
  'ja-JP': () => flatten(ja),
  'zh-CN': () => flatten(zh),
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
