// npx tsx native/intl/missing.ts: prints what the other languages lack, as JSON with the English texts.
// Translated, the same JSON goes back in with native/intl/fill.ts.
import { getEnglishMessages } from './catalogue';
import { findCatalogueFaults } from './catalogueFaults';

const english = getEnglishMessages();
const missing = findCatalogueFaults().map(({ language, missing: ids }) => [
  language,
  Object.fromEntries(ids.map((id) => [id, english[id]])),
]);
console.log(JSON.stringify(Object.fromEntries(missing), null, 2));
