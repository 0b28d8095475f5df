import type { Translated } from '../../catalogue';
import type english from '../en/moduleDemoAccountQuestionnaire';

export default {
  intro: {
    title: '¿Aún no tienes un Korvel?',
    subtitle: 'Dos preguntas cortas, y te mostramos lo que te conviene. Puedes saltarte las dos.',
    start: 'Continuar',
  },
  none: 'Nada de esto',
  reason: {
    title: '¿Qué te trae por aquí?',
    options: {
      considering: 'Pienso en comprar un monedero físico',
      ad: 'He visto un anuncio',
      friend: 'Me lo ha contado un amigo',
    },
  },
  veltoAction: {
    title: '¿Qué te gustaría hacer en Velto?',
    options: {
      explore: 'Echar un vistazo',
      transaction: 'Enviar o recibir monedas',
      hardwareWallet: 'Aprender sobre los monederos físicos',
    },
  },
  success: {
    title: 'Gracias',
    subtitle: 'Esto puede ayudarte a decidir.',
    links: {
      hardwareWallet: '¿Qué es un monedero físico?',
      korvelSecurity: 'Cómo protege un Korvel tus monedas',
      ZN7: 'Conoce el Zenta 7',
    },
    dashboard: 'Volver al inicio',
  },
} satisfies Translated<typeof english>;
