import type { Translated } from '../../catalogue';
import type english from '../en/earn';

export default { zeroApyBadge: 'No rinde nada' } satisfies Translated<typeof english>;
