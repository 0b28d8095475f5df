import type { Translated } from '../../catalogue';
import type english from '../en/accounts';

export default {
  accountLabelFieldHint: { letterCount: '{current} dari {max} huruf' },
} satisfies Translated<typeof english>;
