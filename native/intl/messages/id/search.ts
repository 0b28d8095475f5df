import type { Translated } from '../../catalogue';
import type english from '../en/search';

export default { clear: 'Hapus pencarian' } satisfies Translated<typeof english>;
