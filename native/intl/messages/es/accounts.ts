import type { Translated } from '../../catalogue';
import type english from '../en/accounts';

export default {
  accountLabelFieldHint: { letterCount: '{current} de {max} caracteres' },
} satisfies Translated<typeof english>;
