import type { Translated } from '../../catalogue';
import type english from '../en/moduleAssets';

export default {
  assetDetailScreen: {
    priceSection: {
      title: 'Preis',
      unknown: 'Zurzeit ist kein Preis bekannt',
      weekChange: '{change} in 7 Tagen',
      noHistory: 'Frühere Preise sind zurzeit nicht verfügbar.',
      line: 'Der Preis im Lauf der Zeit',
    },
    earnSection: {
      title: 'Verdienen',
      link: 'So geht’s',
      available: 'Verfügbar',
      unstaked: 'Nicht gestakt',
      staked: 'Gestakt',
    },
    balanceSection: {
      title: 'Sie haben',
      accounts: '{count, plural, one {# Konto} other {# Konten}}',
    },
    accountsSheet: { title: 'Ihre Konten' },
    hidden: {
      hiddenByUser: 'Sie haben diesen Token verborgen. Er zählt in keiner Summe mit.',
      unrecognized:
        'Niemand kennt diesen Token. Die meisten, die ungefragt kommen, sind Betrug: Folgen Sie keinem Link in ihrem Namen.',
      show: 'In meinen Listen zeigen',
    },
    settings: {
      title: 'Mehr über diesen Coin',
      network: 'Netzwerk',
      policyId: 'Policy-ID',
      viewInExplorer: 'Im Explorer ansehen',
      chooseAccount: 'Konto wählen',
    },
  },
  hiddenTokensScreen: { title: 'Verborgene Token', hiddenByUserSection: 'Von Ihnen verborgen' },
} satisfies Translated<typeof english>;
