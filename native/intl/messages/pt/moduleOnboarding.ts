import type { Translated } from '../../catalogue';
import type english from '../en/moduleOnboarding';

export default {
  welcome: {
    title: 'Boas-vindas ao Velto',
    subtitle: 'O aplicativo para o seu Zenta.',
    keys: 'Suas chaves ficam no seu dispositivo. Este aplicativo nunca as vê.',
    confirmation: 'Nada é enviado antes de você confirmar no dispositivo.',
    networks: 'Todas as suas moedas e tokens em um só lugar.',
    start: 'Começar',
    terms: 'Ao continuar, você aceita os <terms>termos de uso</terms>.',
  },
  analyticsConsent: {
    title: 'Ajude a melhorar o Velto?',
    subtitle: 'Com a sua permissão, o aplicativo nos diz o que é usado e o que falha.',
    included: 'Quais telas são abertas, e os erros',
    neverIncluded: 'Nunca seus saldos, endereços ou transações',
    changeable: 'Você pode mudar de ideia nos ajustes',
    privacy: 'Leia nossa <privacy>política de privacidade</privacy>.',
    allow: 'Compartilhar dados de uso',
    decline: 'Não compartilhar',
  },
  biometrics: {
    title: 'Bloquear o aplicativo?',
    subtitle:
      'Sua digital ou seu rosto o abre, e mais ninguém com o seu celular na mão vê seus saldos.',
    turnOn: 'Ativar o bloqueio',
    skip: 'Agora não',
  },
} satisfies Translated<typeof english>;
