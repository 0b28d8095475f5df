import type { Translated } from '../../catalogue';
import type english from '../en/generic';

export default { buttons: { continue: 'Pokračovat' } } satisfies Translated<typeof english>;
