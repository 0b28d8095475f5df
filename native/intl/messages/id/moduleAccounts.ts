import type { Translated } from '../../catalogue';
import type english from '../en/moduleAccounts';

export default {
  viewOnlyAddAccountAlert: {
    title: 'Hubungkan Korvel Anda untuk menambah akun',
    description: 'Dompet ini ditampilkan dari ingatan. Akun baru ditemukan oleh perangkatnya.',
  },
} satisfies Translated<typeof english>;
