import type { Translated } from '../../catalogue';
import type english from '../en/assets';

export default {
  rediscoveryNeeded: 'Připojte své zařízení, abyste viděli všechny účty této peněženky.',
  dashboard: {
    discoveryProgress: {
      loading: 'Hledají se vaše účty. Nechte svůj Korvel připojený.',
      stillWorking: 'Stále se hledají další účty',
    },
  },
} satisfies Translated<typeof english>;
