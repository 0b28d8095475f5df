import type { Translated } from '../../catalogue';
import type english from '../en/accounts';

export default {
  accountLabelFieldHint: { letterCount: '{current} de {max} caracteres' },
  missing: 'Conecta el dispositivo y volverás a verlo aquí.',
} satisfies Translated<typeof english>;
