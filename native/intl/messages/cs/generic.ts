import type { Translated } from '../../catalogue';
import type english from '../en/generic';

export default {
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
    gotIt: 'Rozumím',
    learnMore: 'Zjistit více',
    next: 'Další',
    retry: 'Zkusit znovu',
    tryAgain: 'Zkusit znovu',
  },
  discreetMode: {
    hidden: 'Částka je skrytá',
    hide: 'Skryje všechny částky',
    show: 'Ukáže všechny částky',
  },
  tokens: 'Tokeny',
} satisfies Translated<typeof english>;
