import type { Translated } from '../../catalogue';
import type english from '../en/moduleAccounts';

export default {
  viewOnlyAddAccountAlert: {
    title: 'Chcete-li přidat účet, připojte svůj Korvel',
    description: 'Tato peněženka se ukazuje z paměti. Nové účty najde její zařízení.',
  },
} satisfies Translated<typeof english>;
