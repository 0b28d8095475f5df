import type { Translated } from '../../catalogue';
import type english from '../en/moduleStellarToken';

export default {
  tokenSelection: {
    searchPlaceholder: 'Nach einem Token suchen',
    listFailed: 'Die Liste der Token konnte nicht geladen werden.',
    enterByHand: 'Token von Hand eingeben',
  },
  issuer: 'Ausgegeben von',
  manual: {
    title: 'Welcher Token?',
    code: 'Code, etwa USDC',
    issuer: 'Adresse des Herausgebers',
    wrongCode: 'Ein Code hat bis zu 12 Buchstaben und Ziffern.',
    wrongIssuer:
      'Das ist keine Stellar-Adresse. Vergleichen Sie sie mit der Stelle, von der Sie sie haben.',
    ownAddress: 'Das ist Ihre eigene Adresse. Geben Sie die des Herausgebers ein.',
    warning:
      'Jeder kann einem Token jeden Namen geben. Nehmen Sie die Adresse des Herausgebers von dessen eigener Website.',
  },
  activation: {
    title: '{tokenSymbol} aktivieren',
    description:
      'Auf Stellar muss ein Konto einem Token zustimmen, bevor es ihn empfangen kann. Solange es das tut, können Sie {reserve} von Ihrem Guthaben nicht ausgeben.',
    confirm: '{tokenSymbol} aktivieren',
    signing: 'Bestätigen Sie den Token auf Ihrem Korvel',
    sent: 'Sie können {tokenSymbol} gleich empfangen',
    failed: '{tokenSymbol} wurde nicht aktiviert',
  },
  deactivation: {
    title: '{tokenSymbol} ausschalten',
    description:
      'Das Konto kann dann kein {tokenSymbol} mehr empfangen, und Sie können {reserve} wieder ausgeben. Sie können den Token jederzeit aktivieren.',
    confirm: '{tokenSymbol} ausschalten',
    signing: 'Auf Ihrem Korvel bestätigen',
    sent: '{tokenSymbol} ist gleich ausgeschaltet',
    failed: '{tokenSymbol} wurde nicht ausgeschaltet',
    offer:
      'Sie haben kein {tokenSymbol}. Schalten Sie den Token aus, um {reserve} mehr ausgeben zu können.',
  },
  uncertain: {
    title: 'Die Antwort ging verloren',
    description:
      'Die Änderung an {tokenSymbol} kann noch ankommen. Sehen Sie in ein paar Minuten im Konto nach, bevor Sie es noch einmal versuchen.',
  },
  obstacles: {
    notEmpty: 'Senden Sie zuerst Ihr {tokenSymbol} woandershin.',
    alreadyHeld: 'Dieses Konto kann {tokenSymbol} schon empfangen.',
    noFee: 'Ihr Guthaben reicht nicht für die Gebühr.',
    notEnoughCoins: 'Sie brauchen {reserve} und die Gebühr in Ihrem Guthaben.',
  },
} satisfies Translated<typeof english>;
