import type { Translated } from '../../catalogue';
import type english from '../en/assets';

export default {
  rediscoveryNeeded: 'Conecta tu dispositivo para ver todas las cuentas de este monedero.',
} satisfies Translated<typeof english>;
