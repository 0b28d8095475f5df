import type { Translated } from '../../catalogue';
import type english from '../en/moduleAuthenticityChecks';

export default {
  deviceCompromised: {
    title: 'Não use este dispositivo',
    subtitle: {
      deviceId: 'Ele não diz qual dispositivo é. Todo Korvel que fabricamos diz.',
      invariability:
        'Ele diz ser um dispositivo que você conhece, mas é outro. Alguém pode tê-lo trocado.',
      fwRevision: 'O firmware dele não é nosso. Alguém poderia levar as moedas que ele guarda.',
      deviceAuthenticity:
        'Ele não conseguiu provar que foi fabricado por nós. Alguém poderia levar as moedas que ele guarda.',
      entropy:
        'Ele não criou a carteira só ao acaso. Alguém pode já conhecer as palavras de recuperação.',
      entropyDiscovery:
        'A carteira dele pode não ter sido criada só ao acaso. Alguém pode conhecer as palavras de recuperação.',
    },
    advice: {
      unplug: 'Desconecte-o.',
      sendNothing: 'Não envie nada aos endereços dele.',
      getHelp: 'Escreva para nós: ajudamos você a pôr suas moedas em segurança.',
    },
    supportButton: 'Obter ajuda',
  },
} satisfies Translated<typeof english>;
