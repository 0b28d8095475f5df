import type { Translated } from '../../catalogue';
import type english from '../en/search';

export default {
  clear: 'Borrar la búsqueda',
  noResults: 'No se ha encontrado nada',
  open: 'Buscar',
  placeholder: 'Buscar',
} satisfies Translated<typeof english>;
