import type { Translated } from '../../catalogue';
import type english from '../en/assets';

export default {
  rediscoveryNeeded: 'Verbinden Sie Ihr Gerät, um alle Konten dieses Wallets zu sehen.',
  dashboard: {
    discoveryProgress: {
      loading: 'Ihre Konten werden gesucht. Lassen Sie Ihren Korvel verbunden.',
      stillWorking: 'Es werden noch weitere Konten gesucht',
    },
  },
} satisfies Translated<typeof english>;
