import type { Translated } from '../../catalogue';
import type english from '../en/moduleAccounts';

export default {
  viewOnlyAddAccountAlert: {
    title: 'Conecte seu Korvel para adicionar uma conta',
    description:
      'Esta carteira é mostrada de memória. Quem encontra contas novas é o dispositivo dela.',
  },
} satisfies Translated<typeof english>;
