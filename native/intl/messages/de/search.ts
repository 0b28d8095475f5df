import type { Translated } from '../../catalogue';
import type english from '../en/search';

export default { clear: 'Suche leeren' } satisfies Translated<typeof english>;
