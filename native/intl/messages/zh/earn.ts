import type { Translated } from '../../catalogue';
import type english from '../en/earn';

export default { zeroApyBadge: '没有收益' } satisfies Translated<typeof english>;
