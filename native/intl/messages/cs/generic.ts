import type { Translated } from '../../catalogue';
import type english from '../en/generic';

export default {
  savedToClipboard: 'Zkopírováno',
  quoted: '„{text}“',
  introduced: '{before} „{text}“',
  korvelVelto: 'Velto',
  buttons: {
    back: 'Zpět',
    cancel: 'Zrušit',
    close: 'Zavřít',
    confirm: 'Potvrdit',
    continue: 'Pokračovat',
    copy: 'Kopírovat',
    done: 'Hotovo',
    eject: 'Odebrat',
    goBack: 'Zpět',
    gotIt: 'Rozumím',
    learnMore: 'Zjistit více',
    retry: 'Zkusit znovu',
    tryAgain: 'Zkusit znovu',
    understand: 'Rozumím',
  },
  discreetMode: {
    hidden: 'Částka je skrytá',
    hide: 'Skryje všechny částky',
    show: 'Ukáže všechny částky',
  },
  tokens: 'Tokeny',
  unknownError: 'Něco se pokazilo',
} satisfies Translated<typeof english>;
