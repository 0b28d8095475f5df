import type { Translated } from '../../catalogue';
import type english from '../en/assets';

export default {
  rediscoveryNeeded: 'Connectez votre appareil pour voir tous les comptes de ce portefeuille.',
  dashboard: {
    discoveryProgress: {
      loading: 'Recherche de vos comptes. Laissez votre Korvel connecté.',
      stillWorking: 'Recherche d’autres comptes en cours',
    },
  },
} satisfies Translated<typeof english>;
