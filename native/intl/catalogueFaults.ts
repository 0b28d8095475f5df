import { getEnglishMessages, type MessageMap } from './catalogue';
import { placeholdersOf } from './getTranslation';
import { catalogues } from './translations';

export type CatalogueFaults = {
  language: string;
  /** Ids that only English has. */
  missing: string[];
  /** Ids that English does not have. */
  unknown: string[];
  /** Ids whose placeholders or tags differ: a value would not show, or a link would be lost. */
  changed: string[];
};

const tagsOf = (template: string) =>
  [...template.matchAll(/<(\/?\w+)>/g)].map(([, tag]) => tag).sort();

/** What a caller hands in to fill the text. */
const demandsOf = (template: string) =>
  JSON.stringify([placeholdersOf(template).sort(), tagsOf(template)]);

const compare = (language: string, texts: MessageMap): CatalogueFaults => {
  const english = getEnglishMessages();
  const ids = Object.keys(texts);
  return {
    language,
    missing: Object.keys(english).filter((id) => !Object.hasOwn(texts, id)),
    unknown: ids.filter((id) => !Object.hasOwn(english, id)),
    changed: ids.filter(
      (id) => english[id] && demandsOf(english[id]) !== demandsOf(texts[id] ?? ''),
    ),
  };
};

export const findCatalogueFaults = (): CatalogueFaults[] =>
  Object.entries(catalogues).map(([language, load]) => compare(language, load()));
