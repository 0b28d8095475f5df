import type { Translated } from '../../catalogue';
import type english from '../en/generic';

export default {
  savedToClipboard: 'Copiado',
  quoted: '“{text}”',
  introduced: '{before} “{text}”',
  korvelVelto: 'Velto',
  buttons: {
    back: 'Voltar',
    cancel: 'Cancelar',
    close: 'Fechar',
    confirm: 'Confirmar',
    continue: 'Continuar',
    copy: 'Copiar',
    done: 'Pronto',
    eject: 'Ejetar',
    goBack: 'Voltar',
    gotIt: 'Entendi',
    learnMore: 'Saiba mais',
    retry: 'Tentar de novo',
    tryAgain: 'Tentar de novo',
    understand: 'Entendo',
  },
  discreetMode: {
    hidden: 'Valor oculto',
    hide: 'Oculta todos os valores',
    show: 'Mostra todos os valores',
  },
  tokens: 'Tokens',
  unknownError: 'Algo deu errado',
} satisfies Translated<typeof english>;
