import type { Translated } from '../../catalogue';
import type english from '../en/tradingAtoms';

export default {
  error: {
    restrictedTitle: 'Não é possível negociar onde você está',
    tradingTypeDisabledTitle: '“{tradingType}” está desativado por enquanto',
  },
} satisfies Translated<typeof english>;
