import type { Translated } from '../../catalogue';
import type english from '../en/moduleAccountManagement';

export default {
  accountOverview: {
    tabs: { tokens: 'Coins', defi: 'DeFi', hidden: 'Verborgen', inactive: 'Nicht aktiv' },
    hiddenByUser: 'Von Ihnen verborgen',
    unrecognized: 'Unbekannte Token. Die meisten, die ungefragt kommen, sind Betrug.',
    noDefiTokens: 'Keine Token, die in anderen Apps etwas einbringen',
    noHiddenTokens: 'Keine verborgenen Token',
  },
  accountsScreen: {
    title: 'Konten',
    empty: {
      title: 'Noch keine Konten',
      subtitle: 'Sie stehen hier, sobald Ihr Korvel verbunden und seine Coins eingeschaltet sind.',
    },
    add: {
      title: 'Konto hinzufügen',
      device: { title: 'Von diesem Korvel', subtitle: 'Noch ein Konto oder noch ein Coin' },
      watch: { title: 'Eines beobachten', subtitle: 'Sehen, was es enthält, ohne sein Gerät' },
    },
    networkFilter: {
      title: 'Welche Coins?',
      done: 'Konten zeigen',
      showAllButton: 'Alle Konten zeigen',
    },
  },
  accountSettingsScreen: {
    title: 'Konto-Einstellungen',
    name: 'Name',
    coin: 'Coin',
    accountType: 'Art',
    path: 'Pfad',
    renameForm: { title: 'Konto umbenennen', label: 'Name', submit: 'Diesen Namen nehmen' },
    showXpub: {
      title: 'Öffentlicher Schlüssel (XPUB)',
      subtitle: 'Lässt andere dieses Konto sehen, aber nichts davon ausgeben',
      onDevice: 'Sehen Sie auf Ihren Korvel',
    },
    signAndVerify: {
      title: 'Signieren und prüfen',
      subtitle: 'Beweisen, dass eine Adresse Ihnen gehört, oder einen Beweis prüfen',
    },
    removeCoin: {
      button: '{coin} ausschalten',
      title: '{coin} ausschalten?',
      description:
        'Alle Konten davon verschwinden von diesem Telefon, mit den Namen, die Sie ihnen gegeben haben. Ihre Coins bleiben, wo sie sind, und sind wieder zu sehen, wenn Sie es wieder einschalten.',
      confirm: 'Ausschalten',
    },
    removeAccount: {
      button: 'Dieses Konto nicht mehr beobachten',
      title: 'Dieses Konto nicht mehr beobachten?',
      description: 'Es verschwindet von diesem Telefon. {coin} darauf bleibt, wo es ist.',
      confirm: 'Nicht mehr beobachten',
    },
    xpubBottomSheet: {
      title: 'Öffentlicher Schlüssel (XPUB)',
      viewOnlyWarning: {
        title: 'Ihr Korvel ist nicht verbunden',
        description:
          'Er kann nicht bestätigen, dass dieser Schlüssel Ihnen gehört. Coins, die an Adressen eines falschen Schlüssels gehen, wären verloren.',
        primaryButton: 'Trotzdem zeigen',
        secondaryButton: 'Zurück',
      },
      unverifiedWarning: {
        title: 'Kein Gerät hat diesen Schlüssel bestätigt',
        subtitle: 'Vergleichen Sie ihn mit dem auf Ihrem Korvel, bevor Sie sich darauf verlassen.',
      },
    },
  },
  accountOverviewScreen: {
    hiddenTokensSection: { title: 'Unbekannte Token', emptyTitle: 'Keine verborgenen Token' },
  },
  tokenSettings: { contractAddress: 'Vertragsadresse' },
  signAndVerify: {
    tabs: { sign: 'Signieren', verify: 'Prüfen' },
    message: 'Nachricht',
    address: 'Adresse',
    olderAddresses: 'Auch ältere Adressen anbieten',
    notAnAddress:
      'Das ist keine Adresse dieses Coins. Vergleichen Sie sie mit der Stelle, von der Sie sie haben.',
    notASignature: 'Diese Signatur ist nicht vollständig. Kopieren Sie sie noch einmal.',
    signature: 'Signatur',
    publicKey: 'Öffentlicher Schlüssel',
    format: 'Format',
    formats: { plain: 'Standard', electrum: 'Electrum', cose: 'COSE' },
    sign: 'Auf meinem Korvel signieren',
    signed: 'Signiert. Wer diese drei hat, kann prüfen, dass die Nachricht von Ihnen ist.',
    verifyThis: 'Diese Signatur prüfen',
    verify: 'Prüfen',
    clear: 'Leeren',
    verified: 'Die Signatur ist gültig: Die Nachricht kommt vom Besitzer dieser Adresse.',
    notVerified:
      'Die Signatur passt nicht. Die Nachricht, die Adresse oder die Signatur wurde verändert.',
    deviceFailed: 'Ihr Korvel hat nicht geantwortet',
  },
} satisfies Translated<typeof english>;
