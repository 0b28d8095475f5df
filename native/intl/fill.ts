// npx tsx native/intl/fill.ts FILE: takes texts in the form that native/intl/missing.ts prints,
// { "cs-CZ": { "generic.buttons.cancel": "Zrušit" } }, into the files of their groups.
// Texts whose ids English no longer has are dropped.
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { getEnglishMessages, type MessageMap, messages } from './catalogue';
import { catalogues } from './translations';

type Nested = { [key: string]: string | Nested };

const folder = (language: string) => `native/intl/messages/${language.split('-')[0]}`;

/** In the order of the English texts, so that the files can be read side by side. */
function nest(texts: MessageMap, ids: string[]): Nested {
  const root: Nested = {};
  for (const id of ids) {
    const text = texts[id];
    if (text === undefined) continue;
    const [group, ...path] = id.split('.');
    const last = path.pop() ?? '';
    const place = path.reduce<Nested>((nested, key) => {
      nested[key] ??= {};
      return nested[key] as Nested;
    }, root);
    if (group) place[last] = text;
  }
  return root;
}

const [file = ''] = process.argv.slice(2);
const incoming: Record<string, MessageMap> = JSON.parse(readFileSync(file, 'utf8'));
const englishIds = Object.keys(getEnglishMessages());

for (const [language, load] of Object.entries(catalogues)) {
  const known: MessageMap = { ...load(), ...incoming[language] };
  const texts = Object.fromEntries(
    englishIds.flatMap((id) => (known[id] === undefined ? [] : [[id, known[id]]])),
  );
  const groups = Object.keys(messages).filter((group) =>
    Object.keys(texts).some((id) => id.startsWith(`${group}.`)),
  );
  mkdirSync(folder(language), { recursive: true });
  for (const group of groups) {
    const ids = englishIds.filter((id) => id.startsWith(`${group}.`));
    writeFileSync(
      `${folder(language)}/${group}.ts`,
      `import type { Translated } from '../../catalogue';\nimport type english from '../en/${group}';\n\n` +
        `export default ${JSON.stringify(nest(texts, ids))} satisfies Translated<typeof english>;\n`,
    );
  }
  writeFileSync(
    `${folder(language)}/index.ts`,
    `${groups.map((group) => `import ${group} from './${group}';`).join('\n')}\n\n` +
      `export const messages = { ${groups.join(', ')} };\n`,
  );
  console.log(`${language}: ${Object.keys(texts).length} texts`);
}
console.log('Now: npm run format -- native/intl');
