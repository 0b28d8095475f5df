import type { Translated } from '../../catalogue';
import type english from '../en/assets';

export default {
  rediscoveryNeeded: 'Connectez votre appareil pour voir tous les comptes de ce portefeuille.',
} satisfies Translated<typeof english>;
