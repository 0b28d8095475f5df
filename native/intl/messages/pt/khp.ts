import type { Translated } from '../../catalogue';
import type english from '../en/khp';

export default {
  pairingInfo: {
    title: 'Crie uma conexão segura',
    subtitle:
      'Seu Korvel mostra um código. Digitando-o aqui uma vez, ninguém mais consegue falar com o seu Korvel.',
    help: {
      title: 'Por que parear?',
      description:
        'Um dispositivo sem fio pode ser alcançado de longe. O código prova que ele está na sua mão, e tudo o que ele disser a este celular passa a ser criptografado.',
    },
  },
  codeEntry: {
    title: 'Digite o código do seu Korvel',
    subtitle: 'Ele está agora na tela do seu dispositivo.',
    label: 'Seis dígitos',
    refused: 'Este não é o código que seu Korvel mostra. Na próxima tentativa você recebe um novo.',
  },
  pairingSuccess: { title: 'Seu Korvel e este celular já se conhecem' },
  autoconnect: {
    title: 'Conectar sem perguntar?',
    description:
      'Seu Korvel pode confiar neste celular a partir de agora e se conectar sem confirmação. Pagamentos continuam precisando da sua confirmação no dispositivo.',
    turnOnButton: 'Ativar',
    noThanksButton: 'Agora não',
  },
} satisfies Translated<typeof english>;
