import type { Translated } from '../../catalogue';
import type english from '../en/earn';

export default { zeroApyBadge: 'Bringt nichts ein' } satisfies Translated<typeof english>;
