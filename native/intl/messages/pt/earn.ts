import type { Translated } from '../../catalogue';
import type english from '../en/earn';

export default { zeroApyBadge: 'Não rende nada' } satisfies Translated<typeof english>;
