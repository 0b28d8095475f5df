import type { Translated } from '../../catalogue';
import type english from '../en/generic';

export default {
  savedToClipboard: 'Copiado',
  quoted: '«{text}»',
  introduced: '{before} «{text}»',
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
    goBack: 'Volver',
    gotIt: 'Entendido',
    learnMore: 'Más información',
    retry: 'Intentar de nuevo',
    tryAgain: 'Intentar de nuevo',
    understand: 'Entendido',
  },
  discreetMode: {
    hidden: 'Importe oculto',
    hide: 'Oculta todos los importes',
    show: 'Muestra todos los importes',
  },
  tokens: 'Tokens',
  unknownError: 'Algo ha salido mal',
} satisfies Translated<typeof english>;
