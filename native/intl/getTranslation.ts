import { createIntl, createIntlCache, type PrimitiveType } from 'react-intl';
import { getEnglishMessages, messages, type TranslationKey } from './catalogue';

let english: ReturnType<typeof createIntl> | undefined;

function templateOf(id: string): string {
  let found: unknown = messages;
  for (const segment of id.split('.')) {
    const isGroup = typeof found === 'object' && found !== null;
    found =
      isGroup && Object.hasOwn(found as object, segment)
        ? (found as Record<string, unknown>)[segment]
        : undefined;
    if (found === undefined) throw new Error(`Translation ID "${id}" not found in messages!`);
  }
  if (typeof found === 'string') return found;
  throw new Error(`Translation ID "${id}" does not point to a string value!`);
}

/** "{count, plural, …}" and "{name}" alike give the bare names. */
export const placeholdersOf = (template: string): string[] => [
  ...new Set([...template.matchAll(/\{(\w+)(?:\}|,\s*\w+[^}]*\})/g)].map(([, name]) => name ?? '')),
];

/** The English text, for places that are no screen. */
export function getTranslation(id: TranslationKey, values?: Record<string, PrimitiveType>): string {
  const template = templateOf(id);
  const missing = placeholdersOf(template).find((name) => !Object.hasOwn(values ?? {}, name));
  if (missing !== undefined) {
    throw new Error(
      `Translation "${id}" expects value "${missing}" but it was not provided. ` +
        `Translation text: "${template}"`,
    );
  }
  if (!values || Object.keys(values).length === 0) return template;
  english ??= createIntl({ locale: 'en', messages: getEnglishMessages() }, createIntlCache());
  return english.formatMessage({ id }, values);
}
