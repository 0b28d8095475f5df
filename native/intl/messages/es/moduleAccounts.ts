import type { Translated } from '../../catalogue';
import type english from '../en/moduleAccounts';

export default {
  viewOnlyAddAccountAlert: {
    title: 'Conecta tu Korvel para añadir una cuenta',
    description:
      'Este monedero se muestra de memoria. Las cuentas nuevas las encuentra su dispositivo.',
  },
} satisfies Translated<typeof english>;
