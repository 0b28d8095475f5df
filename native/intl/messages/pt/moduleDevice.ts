import type { Translated } from '../../catalogue';
import type english from '../en/moduleDevice';

export default {
  unacquiredDeviceModal: {
    title: 'Outro aplicativo está usando seu Korvel',
    description: 'Ele só consegue responder a um por vez.',
    appendix: {
      bullet1: 'Termine o que está fazendo no outro aplicativo ou aba do navegador.',
      bullet2: 'Depois use seu Korvel aqui. O outro aplicativo perde a conexão.',
    },
    button: 'Usar aqui',
  },
  unsupportedFirmwareModal: {
    title: 'O firmware do seu Korvel é antigo demais',
    description:
      'Suas moedas estão seguras. O Velto precisa de um firmware mais novo para trabalhar com elas.',
  },
  incompatibleFirmwareModalAppendix: {
    title: 'Como atualizar',
    lines: {
      '1': 'Abra a versão web do Velto em um computador.',
      '2': 'Conecte seu Korvel lá e instale a atualização.',
      '3': 'Conecte-o aqui de novo.',
    },
  },
  noSeedWithFWModal: {
    title: 'Seu Korvel está pronto para ser configurado',
    description:
      'Ainda não há carteira nele. Crie ou recupere uma na versão web do Velto e depois conecte-o aqui de novo.',
    primaryButton: 'Configurar no navegador',
  },
  noSeedModal: {
    title: 'Configure seu Korvel primeiro',
    description: 'Ainda não há firmware nem carteira nele.',
    appendix: {
      title: 'Na versão web do Velto',
      lines: {
        '1': 'Instale o firmware.',
        '2': 'Crie uma carteira, ou recupere uma do backup.',
        '3': 'Então seu Korvel funciona aqui também.',
      },
    },
    primaryButton: 'Configurar no navegador',
  },
  genericErrorModal: {
    title: 'Seu Korvel não responde',
    description:
      'Suas moedas estão seguras. Desconecte o dispositivo e conecte-o de novo, se possível com outro cabo.',
    buttons: { reconnect: 'Conectar de novo', help: 'Obter ajuda' },
  },
  alerts: {
    lowBattery: {
      title: 'Carregue seu Korvel primeiro',
      description:
        'A bateria está abaixo de {percentage}%, e uma atualização não pode ser interrompida. Carregue o dispositivo e tente de novo.',
    },
    authenticityCheck: {
      title: 'A verificação não foi concluída',
      description: 'Então ainda não se sabe nada. Verifique seu Korvel antes de usá-lo.',
    },
  },
  dangerBanner: {
    title: 'Este Korvel não passou em uma verificação de segurança. Não o use.',
    button: 'Falar com nosso suporte',
  },
  toasts: {
    firmwareRevisionCheckOtherError:
      'O firmware do seu Korvel não pôde ser verificado. O Velto tenta de novo sozinho.',
  },
} satisfies Translated<typeof english>;
