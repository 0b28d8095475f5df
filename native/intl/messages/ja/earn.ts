import type { Translated } from '../../catalogue';
import type english from '../en/earn';

export default { zeroApyBadge: '収益なし' } satisfies Translated<typeof english>;
