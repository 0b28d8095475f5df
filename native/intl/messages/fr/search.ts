import type { Translated } from '../../catalogue';
import type english from '../en/search';

export default { clear: 'Effacer la recherche' } satisfies Translated<typeof english>;
