import type { Translated } from '../../catalogue';
import type english from '../en/search';

export default {
  clear: 'Limpar a busca',
  noResults: 'Nada encontrado',
  open: 'Procurar',
  placeholder: 'Procurar',
} satisfies Translated<typeof english>;
