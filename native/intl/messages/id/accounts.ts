import type { Translated } from '../../catalogue';
import type english from '../en/accounts';

export default {
  accountLabelFieldHint: { letterCount: '{current} dari {max} huruf' },
  missing: 'Hubungkan perangkatnya, dan Anda akan melihatnya lagi di sini.',
} satisfies Translated<typeof english>;
