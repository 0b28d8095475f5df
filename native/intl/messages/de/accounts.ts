import type { Translated } from '../../catalogue';
import type english from '../en/accounts';

export default {
  accountLabelFieldHint: { letterCount: '{current} von {max} Zeichen' },
  missing: 'Verbinden Sie das Gerät, dann sehen Sie es hier wieder.',
} satisfies Translated<typeof english>;
