import type { Translated } from '../../catalogue';
import type english from '../en/accounts';

export default {
  accountLabelFieldHint: { letterCount: '{current} sur {max} caractères' },
} satisfies Translated<typeof english>;
