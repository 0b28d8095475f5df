import type { Translated } from '../../catalogue';
import type english from '../en/tradingAtoms';

export default {
  error: {
    restrictedTitle: 'Le trading n’est pas disponible là où vous êtes',
    tradingTypeDisabledTitle: '« {tradingType} » est désactivé pour l’instant',
  },
} satisfies Translated<typeof english>;
