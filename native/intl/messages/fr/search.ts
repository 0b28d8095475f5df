import type { Translated } from '../../catalogue';
import type english from '../en/search';

export default {
  clear: 'Effacer la recherche',
  noResults: 'Aucun résultat',
  open: 'Rechercher',
  placeholder: 'Rechercher',
} satisfies Translated<typeof english>;
