import type { Translated } from '../../catalogue';
import type english from '../en/accounts';

export default {
  accountLabelFieldHint: { letterCount: '{current} von {max} Zeichen' },
} satisfies Translated<typeof english>;
