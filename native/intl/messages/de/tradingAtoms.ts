import type { Translated } from '../../catalogue';
import type english from '../en/tradingAtoms';

export default {
  error: {
    restrictedTitle: 'Wo Sie sind, ist Handeln nicht möglich',
    tradingTypeDisabledTitle: '„{tradingType}“ ist zurzeit ausgeschaltet',
  },
} satisfies Translated<typeof english>;
