import type { Translated } from '../../catalogue';
import type english from '../en/search';

export default { clear: 'Vymazat hledání' } satisfies Translated<typeof english>;
