import type { Translated } from '../../catalogue';
import type english from '../en/earn';

export default { zeroApyBadge: 'Tidak memberi hasil' } satisfies Translated<typeof english>;
