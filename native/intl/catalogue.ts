import { messages } from './messages/en';

export { messages };

export type MessageMap = Record<string, string>;

/** The dotted ids of all texts in a nested record. */
type TextIds<T, Prefix extends string = ''> = {
  [Key in keyof T & string]: T[Key] extends string
    ? `${Prefix}${Key}`
    : TextIds<T[Key], `${Prefix}${Key}.`>;
}[keyof T & string];

export type TranslationKey = TextIds<typeof messages>;

/** What a group of another language may hold: the texts of the English group, or some of them. */
export type Translated<Group> = {
  [Key in keyof Group]?: Group[Key] extends string ? string : Translated<Group[Key]>;
};

type Nested = { [key: string]: string | Nested };

export function flatten(nested: object): MessageMap {
  const flat: MessageMap = {};
  const walk = (group: Nested, prefix: string) => {
    for (const [key, value] of Object.entries(group)) {
      if (typeof value === 'string') flat[prefix + key] = value;
      else walk(value, `${prefix}${key}.`);
    }
  };
  walk(nested as Nested, '');
  return flat;
}

let english: MessageMap | undefined;

export function getEnglishMessages(): MessageMap {
  english ??= flatten(messages);
  return english;
}

export const isTranslationKey = (value: unknown): value is TranslationKey =>
  typeof value === 'string' && Object.hasOwn(getEnglishMessages(), value);
