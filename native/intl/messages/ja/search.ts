import type { Translated } from '../../catalogue';
import type english from '../en/search';

export default { clear: '検索を消す' } satisfies Translated<typeof english>;
