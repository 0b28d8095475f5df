import type { Translated } from '../../catalogue';
import type english from '../en/moduleReceive';

export default {
  title: '{coin} empfangen',
  discovery: 'Ihre Konten werden gesucht …',
  qrCode: 'Die Adresse als QR-Code',
  verify: 'Auf meinem Korvel prüfen',
  confirmed: 'Auf Ihrem Korvel bestätigt',
  share: 'Teilen',
  copyFailed: 'Die Adresse konnte nicht kopiert werden.',
  watchOnlyWarning:
    'Dieses Konto beobachten Sie nur. Kein Gerät kann bestätigen, dass die Adresse Ihnen gehört: Vergleichen Sie sie, bevor Sie sie benutzen.',
  destinationTag:
    '{coinSymbol} an diese Adresse braucht weder Ziel-Tag noch Memo. <link>Warum manche danach fragen</link>',
  crossroads: {
    title: 'Was möchten Sie empfangen?',
    own: 'Ihre Coins',
    others: 'Andere Coins',
    onNetwork: 'auf {networkName}',
  },
  accounts: { title: 'Auf welches Konto?' },
  copiedSheet: {
    title: 'Adresse kopiert',
    description:
      'Schädliche Apps können austauschen, was Sie kopieren. Fügen Sie die Adresse ein, und vergleichen Sie sie dann mit der auf Ihrem Korvel.',
  },
  sharedSheet: {
    title: 'Adresse geteilt',
    description:
      'Sie kann unterwegs verändert worden sein. Fragen Sie, was angekommen ist, und vergleichen Sie es mit der Adresse auf Ihrem Korvel.',
  },
  receiveAddressCard: {
    alert: {
      longCardanoAddress: 'Cardano-Adressen sind lang. Ihr Korvel zeigt diese auf mehreren Seiten.',
      sharedAssetsAndTokens: 'Ether und alle Token auf Ethereum kommen an dieselbe Adresse.',
      token:
        'Empfangen Sie diesen Token nur auf {networkName}. Auf einem anderen Netzwerk wäre er verloren.',
    },
  },
  addressVerificationScreen: {
    pastedTitle: 'Vergleichen Sie, was Sie eingefügt haben, mit der Adresse auf Ihrem Korvel',
    sharedTitle: 'Vergleichen Sie, was angekommen ist, mit der Adresse auf Ihrem Korvel',
    verifiedTitle: 'Ist das die Adresse auf Ihrem Korvel?',
  },
  verificationAlerts: {
    refused: {
      title: 'Sie haben die Adresse nicht bestätigt',
      description:
        'Wenn Ihr Korvel eine andere Adresse gezeigt hat als dieses Telefon, benutzen Sie keine von beiden und schreiben Sie unserem Support.',
    },
    otherPassphrase: {
      title: 'Dieses Konto hat eine andere Passphrase',
      description:
        'Öffnen Sie das Wallet, zu dem es gehört, und prüfen Sie die Adresse dann noch einmal.',
    },
    failed: {
      title: 'Die Adresse wurde nicht geprüft',
      description:
        'Ihr Korvel hat nicht geantwortet. Verbinden und entsperren Sie ihn, und versuchen Sie es noch einmal.',
    },
  },
  foreignAddress: {
    title: 'Benutzen Sie diese Adresse nicht',
    description:
      'Die Adresse, die die App bekommen hat, gehört nicht zu Ihrem Wallet. Coins, die dorthin gehen, könnten verloren sein. Aktualisieren Sie die App, und schreiben Sie unserem Support, wenn das wieder geschieht.',
  },
  addressList: {
    title: 'Adressen',
    openButtonAccessibilityLabel: 'Alle Adressen dieses Kontos',
    fresh: 'Neu',
    add: 'Neue Adresse',
    noMore:
      'Benutzen Sie zuerst eine von diesen. Auf weiteren würden andere Wallets Ihre Coins nicht finden.',
  },
  addressDetail: {
    title: 'Adresse',
    received: 'empfangen',
    unused: 'Noch nicht benutzt',
    reuseWarning:
      'Diese Adresse funktioniert noch. Wer sie kennt, sieht alles, was je darauf angekommen ist: Eine neue hält das getrennt. <link>Mehr erfahren</link>',
  },
  deviceCompromisedScreen: {
    title: 'Empfangen ist ausgeschaltet: Dieses Gerät ist vielleicht nicht sicher',
  },
} satisfies Translated<typeof english>;
