import type { Translated } from '../../catalogue';
import type english from '../en/assets';

export default {
  rediscoveryNeeded: 'Připojte své zařízení, abyste viděli všechny účty této peněženky.',
} satisfies Translated<typeof english>;
