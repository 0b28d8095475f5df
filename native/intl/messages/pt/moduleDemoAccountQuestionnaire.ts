import type { Translated } from '../../catalogue';
import type english from '../en/moduleDemoAccountQuestionnaire';

export default {
  intro: {
    title: 'Ainda sem Korvel?',
    subtitle: 'Duas perguntas curtas, e mostramos o que combina com você. Pode pular as duas.',
    start: 'Seguir',
  },
  none: 'Nenhuma destas',
  reason: {
    title: 'O que traz você aqui?',
    options: {
      considering: 'Penso em comprar uma hardware wallet',
      ad: 'Vi um anúncio',
      friend: 'Alguém próximo me falou dela',
    },
  },
  veltoAction: {
    title: 'O que você gostaria de fazer no Velto?',
    options: {
      explore: 'Dar uma olhada',
      transaction: 'Enviar ou receber moedas',
      hardwareWallet: 'Aprender sobre hardware wallets',
    },
  },
  success: {
    title: 'Agradecemos',
    subtitle: 'Isto pode ajudar você a decidir.',
    links: {
      hardwareWallet: 'O que é uma hardware wallet?',
      korvelSecurity: 'Como um Korvel protege suas moedas',
      ZN7: 'Conheça o Zenta 7',
    },
    dashboard: 'Voltar ao início',
  },
} satisfies Translated<typeof english>;
