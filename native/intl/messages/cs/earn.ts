import type { Translated } from '../../catalogue';
import type english from '../en/earn';

export default { zeroApyBadge: 'Nic nevynáší' } satisfies Translated<typeof english>;
