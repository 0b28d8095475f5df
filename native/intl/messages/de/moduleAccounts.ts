import type { Translated } from '../../catalogue';
import type english from '../en/moduleAccounts';

export default {
  viewOnlyAddAccountAlert: {
    title: 'Verbinden Sie Ihren Korvel, um ein Konto hinzuzufügen',
    description: 'Dieses Wallet wird aus dem Gedächtnis gezeigt. Neue Konten findet sein Gerät.',
  },
} satisfies Translated<typeof english>;
