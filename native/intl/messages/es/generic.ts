import type { Translated } from '../../catalogue';
import type english from '../en/generic';

export default {
  korvelVelto: 'Velto',
  buttons: {
    back: 'Atrás',
    cancel: 'Cancelar',
    close: 'Cerrar',
    confirm: 'Confirmar',
    continue: 'Continuar',
    copy: 'Copiar',
    done: 'Listo',
    eject: 'Expulsar',
    gotIt: 'Entendido',
    learnMore: 'Más información',
    next: 'Siguiente',
    retry: 'Intentar de nuevo',
    tryAgain: 'Intentar de nuevo',
  },
  discreetMode: {
    hidden: 'Importe oculto',
    hide: 'Oculta todos los importes',
    show: 'Muestra todos los importes',
  },
  tokens: 'Tokens',
} satisfies Translated<typeof english>;
