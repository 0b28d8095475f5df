import type { Translated } from '../../catalogue';
import type english from '../en/accounts';

export default {
  accountLabelFieldHint: { letterCount: '{current} de {max} letras' },
} satisfies Translated<typeof english>;
