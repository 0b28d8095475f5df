import type { Translated } from '../../catalogue';
import type english from '../en/earn';

export default { zeroApyBadge: 'Ne rapporte rien' } satisfies Translated<typeof english>;
