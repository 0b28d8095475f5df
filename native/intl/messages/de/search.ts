import type { Translated } from '../../catalogue';
import type english from '../en/search';

export default {
  clear: 'Suche leeren',
  noResults: 'Nichts gefunden',
  open: 'Suchen',
  placeholder: 'Suchen',
} satisfies Translated<typeof english>;
