import type { Translated } from '../../catalogue';
import type english from '../en/generic';

export default {
  savedToClipboard: 'Kopiert',
  quoted: '„{text}“',
  introduced: '{before} „{text}“',
  korvelVelto: 'Velto',
  buttons: {
    back: 'Zurück',
    cancel: 'Abbrechen',
    close: 'Schließen',
    confirm: 'Bestätigen',
    continue: 'Weiter',
    copy: 'Kopieren',
    done: 'Fertig',
    eject: 'Auswerfen',
    goBack: 'Zurück',
    gotIt: 'Verstanden',
    learnMore: 'Mehr erfahren',
    retry: 'Noch einmal versuchen',
    tryAgain: 'Noch einmal versuchen',
    understand: 'Verstanden',
  },
  discreetMode: {
    hidden: 'Betrag verborgen',
    hide: 'Verbirgt alle Beträge',
    show: 'Zeigt alle Beträge',
  },
  tokens: 'Token',
  unknownError: 'Etwas ist schiefgegangen',
} satisfies Translated<typeof english>;
