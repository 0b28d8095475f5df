import type { Translated } from '../../catalogue';
import type english from '../en/search';

export default { clear: 'Limpar a busca' } satisfies Translated<typeof english>;
