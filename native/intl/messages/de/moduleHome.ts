import type { Translated } from '../../catalogue';
import type english from '../en/moduleHome';

export default {
  totalBalance: 'Mein Portfolio',
  unknownTotal: 'Wert unbekannt',
  withoutPrice: 'Ohne {coins}: Dafür ist zurzeit kein Preis bekannt.',
  actions: {
    connectDevice: 'Verbinden',
    findAccounts: 'Noch einmal versuchen',
    unlock: 'Entsperren',
    pair: 'Weiter',
    takeDevice: 'Hier benutzen',
  },
  discovery: {
    failedCoins:
      'Nicht alle Konten konnten gelesen werden: {coins}. Was sie enthalten, fehlt in der Summe.',
    unfinished: 'Die Suche nach Konten ist nicht zu Ende gekommen. Einige können fehlen.',
  },
  emptyPassphraseWallet: {
    title:
      'Dieses Passphrase-Wallet ist neu und leer. Wenn Sie hier Geld erwartet haben, war es bisher eine andere Passphrase.',
    button: 'Eine andere Passphrase versuchen',
  },
  emptyState: {
    noDevice: {
      title: 'Verbinden Sie Ihren Korvel',
      subtitle: 'Velto findet dann Ihre Konten und zeigt, was sie enthalten.',
    },
    deviceAway: {
      title: 'Ihr Korvel ist nicht verbunden',
      subtitle: 'Von diesem Wallet ist noch kein Konto bekannt. Ihr Gerät findet sie.',
    },
    discoveryNotFinished: {
      title: 'Ihre Konten wurden noch nicht gefunden',
      subtitle:
        'Die Suche ist nicht zu Ende gekommen. Lassen Sie Ihren Korvel verbunden und versuchen Sie es noch einmal.',
    },
    locked: {
      title: 'Ihr Korvel ist gesperrt',
      subtitle: 'Entsperren Sie ihn, dann findet Velto Ihre Konten.',
    },
    notPaired: {
      title: 'Lassen Sie Velto Ihren Korvel verwenden',
      subtitle:
        'Das Gerät bittet Sie um eine Bestätigung und zeigt vielleicht einen Code, den Sie hier eingeben.',
    },
    usedElsewhere: {
      title: 'Eine andere App benutzt Ihren Korvel',
      subtitle: 'Er kann immer nur einer App antworten.',
    },
    withoutWallet: { title: 'Auf diesem Korvel gibt es noch kein Wallet' },
    needsFirmware: {
      title: 'Ihr Korvel kann gerade nicht benutzt werden',
      subtitle:
        'Er wartet auf seine Firmware. Wenn Sie kein Update begonnen haben, ziehen Sie das Gerät ab und verbinden Sie es wieder.',
    },
    unreadable: {
      title: 'Ihr Korvel antwortet nicht',
      subtitle:
        'Ziehen Sie ihn ab und verbinden Sie ihn wieder, möglichst mit einem anderen Kabel.',
    },
    busy: { title: 'Einen Moment', subtitle: 'Ihr Korvel ist mit etwas anderem beschäftigt.' },
  },
} satisfies Translated<typeof english>;
