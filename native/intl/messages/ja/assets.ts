import type { Translated } from '../../catalogue';
import type english from '../en/assets';

export default {
  rediscoveryNeeded: 'このウォレットのすべての口座を見るには、デバイスを接続してください。',
  dashboard: {
    discoveryProgress: {
      loading: '口座を探しています。Korvel を接続したままにしてください。',
      stillWorking: 'ほかの口座も探しています',
    },
  },
} satisfies Translated<typeof english>;
