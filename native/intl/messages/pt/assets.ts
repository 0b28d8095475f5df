import type { Translated } from '../../catalogue';
import type english from '../en/assets';

export default {
  rediscoveryNeeded: 'Conecte seu dispositivo para ver todas as contas desta carteira.',
  dashboard: {
    discoveryProgress: {
      loading: 'Procurando suas contas. Deixe seu Korvel conectado.',
      stillWorking: 'Ainda procurando mais contas',
    },
  },
} satisfies Translated<typeof english>;
