import type { Translated } from '../../catalogue';
import type english from '../en/accounts';

export default {
  accountLabelFieldHint: { letterCount: '{current} z {max} znaků' },
} satisfies Translated<typeof english>;
