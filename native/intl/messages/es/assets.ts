import type { Translated } from '../../catalogue';
import type english from '../en/assets';

export default {
  rediscoveryNeeded: 'Conecta tu dispositivo para ver todas las cuentas de este monedero.',
  dashboard: {
    discoveryProgress: {
      loading: 'Buscando tus cuentas. Deja tu Korvel conectado.',
      stillWorking: 'Aún se buscan más cuentas',
    },
  },
} satisfies Translated<typeof english>;
