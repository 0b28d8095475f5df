import type { Translated } from '../../catalogue';
import type english from '../en/accounts';

export default {
  accountLabelFieldHint: { letterCount: '{current} sur {max} caractères' },
  missing: 'Connectez l’appareil, et vous le reverrez ici.',
} satisfies Translated<typeof english>;
