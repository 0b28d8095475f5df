import type { Translated } from '../../catalogue';
import type english from '../en/tradingAtoms';

export default {
  error: {
    restrictedTitle: 'Donde estás no se puede operar',
    tradingTypeDisabledTitle: '«{tradingType}» está desactivado por ahora',
  },
} satisfies Translated<typeof english>;
