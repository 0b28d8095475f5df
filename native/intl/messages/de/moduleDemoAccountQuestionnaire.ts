import type { Translated } from '../../catalogue';
import type english from '../en/moduleDemoAccountQuestionnaire';

export default {
  intro: {
    title: 'Noch keinen Korvel?',
    subtitle:
      'Zwei kurze Fragen, und wir zeigen Ihnen, was zu Ihnen passt. Sie können beide überspringen.',
    start: 'Weiter',
  },
  none: 'Nichts davon',
  reason: {
    title: 'Was führt Sie her?',
    options: {
      considering: 'Ich überlege, ein Hardware-Wallet zu kaufen',
      ad: 'Ich habe eine Werbung gesehen',
      friend: 'Freunde haben mir davon erzählt',
    },
  },
  veltoAction: {
    title: 'Was möchten Sie in Velto tun?',
    options: {
      explore: 'Mich umsehen',
      transaction: 'Coins senden oder empfangen',
      hardwareWallet: 'Mehr über Hardware-Wallets erfahren',
    },
  },
  success: {
    title: 'Danke',
    subtitle: 'Das könnte Ihnen bei der Entscheidung helfen.',
    links: {
      hardwareWallet: 'Was ist ein Hardware-Wallet?',
      korvelSecurity: 'Wie ein Korvel Ihre Coins schützt',
      ZN7: 'Lernen Sie den Zenta 7 kennen',
    },
    dashboard: 'Zurück zum Start',
  },
} satisfies Translated<typeof english>;
