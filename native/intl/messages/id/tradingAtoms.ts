import type { Translated } from '../../catalogue';
import type english from '../en/tradingAtoms';

export default {
  error: {
    restrictedTitle: 'Fitur dagang tidak tersedia di tempat Anda',
    tradingTypeDisabledTitle: '“{tradingType}” dinonaktifkan untuk sementara',
  },
} satisfies Translated<typeof english>;
