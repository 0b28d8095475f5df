import type { Translated } from '../../catalogue';
import type english from '../en/accounts';

export default {
  accountLabelFieldHint: { letterCount: '{current} de {max} letras' },
  missing: 'Conecte o dispositivo e você o verá aqui de novo.',
} satisfies Translated<typeof english>;
