import type { Translated } from '../../catalogue';
import type english from '../en/search';

export default { clear: 'Borrar la búsqueda' } satisfies Translated<typeof english>;
