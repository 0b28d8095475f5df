import type { Translated } from '../../catalogue';
import type english from '../en/moduleAccounts';

export default {
  viewOnlyAddAccountAlert: {
    title: 'Connectez votre Korvel pour ajouter un compte',
    description:
      'Ce portefeuille est affiché de mémoire. C’est son appareil qui trouve les nouveaux comptes.',
  },
} satisfies Translated<typeof english>;
