import type { Translated } from '../../catalogue';
import type english from '../en/earn';

export default {
  zeroApyBadge: 'Bringt nichts ein',
  tokenSettings: {
    tokenTitle: 'Token-Einstellungen',
    accountTitle: 'Einstellungen',
    token: 'Token',
    network: 'Netzwerk',
    contract: 'Vertrag',
    visibility: 'Diesen Token zeigen',
    visibilityDescription:
      'Ein verborgener Token zählt in keiner Summe mit. Er gehört weiterhin Ihnen.',
    accountSettings: 'Konto-Einstellungen',
  },
} satisfies Translated<typeof english>;
