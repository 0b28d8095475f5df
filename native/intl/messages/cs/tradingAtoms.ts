import type { Translated } from '../../catalogue';
import type english from '../en/tradingAtoms';

export default {
  error: {
    restrictedTitle: 'Tam, kde jste, obchodování není k dispozici',
    tradingTypeDisabledTitle: '„{tradingType}“ je teď vypnuté',
  },
} satisfies Translated<typeof english>;
