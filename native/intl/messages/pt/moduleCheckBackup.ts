import type { Translated } from '../../catalogue';
import type english from '../en/moduleCheckBackup';

export default {
  checkBackupTutorialScreen: {
    step1: {
      callout: 'Verifique seu backup',
      title: 'Suas palavras estão certas?',
      description: 'Uma palavra errada, e o backup não vale nada. Melhor saber agora.',
    },
    step2: {
      callout: 'Só no dispositivo',
      title: 'Pegue seu cartão',
      description:
        'Digite as palavras no seu Korvel. Ele as compara com a carteira, e este celular nunca fica sabendo delas.',
      startButton: 'Começar no dispositivo',
    },
  },
  checkBackupScreen: {
    title: 'Digite suas palavras no seu Korvel',
    disconnected: 'Conecte seu Korvel para continuar',
    stopped: 'A verificação não foi concluída',
  },
  checkBackupSuccessScreen: { title: 'Seu backup está certo' },
  checkBackupRecapScreen: {
    callout: 'Lembre-se',
    title: 'Guarde o cartão de volta no lugar seguro',
    description: 'Olhe para ele uma vez por ano, para ter certeza de que ainda dá para ler.',
  },
  checkBackupFailScreen: {
    title: 'Estas não são as palavras desta carteira',
    subtitle: 'Procure uma palavra que você leu errado, duas trocadas de lugar ou outro cartão.',
    helpButton: 'Não encontro o erro',
  },
  checkBackupSupportScreen: {
    title: 'Nós ajudamos você',
    description:
      'Suas moedas estão seguras enquanto você tiver o dispositivo. Nunca diga suas palavras a nós nem a ninguém.',
    button: 'Escrever para nós',
  },
} satisfies Translated<typeof english>;
