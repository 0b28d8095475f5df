import type { Translated } from '../../catalogue';
import type english from '../en/assets';

export default {
  rediscoveryNeeded: 'Conecte seu dispositivo para ver todas as contas desta carteira.',
} satisfies Translated<typeof english>;
