import type { Translated } from '../../catalogue';
import type english from '../en/assets';

export default {
  rediscoveryNeeded: 'Hubungkan perangkat Anda untuk melihat semua akun dompet ini.',
  dashboard: {
    discoveryProgress: {
      loading: 'Mencari akun Anda. Biarkan Korvel Anda terhubung.',
      stillWorking: 'Masih mencari akun lain',
    },
  },
} satisfies Translated<typeof english>;
