import type { Translated } from '../../catalogue';
import type english from '../en/assets';

export default {
  rediscoveryNeeded: 'Hubungkan perangkat Anda untuk melihat semua akun dompet ini.',
} satisfies Translated<typeof english>;
