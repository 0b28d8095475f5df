import type { Translated } from '../../catalogue';
import type english from '../en/moduleAddAccounts';

export default {
  title: 'Konto hinzufügen',
  adding: 'Ihr Korvel wird nach dem Konto gefragt …',
  searching: 'Ihre Konten werden gesucht …',
  found: { title: 'Welches Konto?' },
  typeDecision: {
    title: 'Noch ein {coin}-Konto',
    description: 'Die übliche Art von Konto hat niedrige Gebühren und funktioniert überall.',
    addNormal: 'Hinzufügen',
    chooseType: 'Eine andere Art wählen',
  },
  selectType: { title: 'Art des {coin}-Kontos', add: 'Dieses Konto hinzufügen' },
  types: {
    bitcoin: {
      normal:
        'Niedrige Gebühren, und jedes Wallet kann daran zahlen. Für die meisten die beste Wahl.',
      taproot: 'Die neueste Art. Manche Wallets können noch nicht daran zahlen.',
      segwit: 'Höhere Gebühren. Für Wallets, die die neueren Arten nicht kennen.',
      legacy: 'Die älteste Art, mit den höchsten Gebühren. Für alte Coins.',
    },
  },
  alerts: {
    generalError: {
      title: 'Das Konto wurde nicht hinzugefügt',
      description:
        'Prüfen Sie, ob Ihr Korvel verbunden und entsperrt und Ihr Telefon online ist, und versuchen Sie es noch einmal. Es hat sich nichts geändert.',
    },
    passphrase: {
      title: 'Dieses Wallet hat eine andere Passphrase',
      description:
        'Öffnen Sie das Wallet noch einmal mit seiner eigenen Passphrase und fügen Sie dann das Konto hinzu.',
    },
    tooManyAccounts: {
      title: 'Mehr geht nicht',
      description: 'Dieses Wallet hat zehn Konten dieser Art. Benutzen Sie eines davon.',
    },
    anotherEmptyAccount: {
      title: 'Sie haben ein unbenutztes Konto',
      description:
        'Benutzen Sie zuerst dieses. Ein Konto danach würden andere Wallets nicht finden.',
    },
  },
} satisfies Translated<typeof english>;
