import type { Translated } from '../../catalogue';
import type english from '../en/search';

export default { clear: '清除搜索' } satisfies Translated<typeof english>;
