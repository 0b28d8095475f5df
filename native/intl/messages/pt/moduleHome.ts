import type { Translated } from '../../catalogue';
import type english from '../en/moduleHome';

export default {
  totalBalance: 'Meu portfólio',
  unknownTotal: 'Valor desconhecido',
  withoutPrice: 'Sem {coins}: nenhum preço é conhecido agora.',
  actions: {
    connectDevice: 'Conectar',
    findAccounts: 'Tentar de novo',
    unlock: 'Desbloquear',
    pair: 'Continuar',
    takeDevice: 'Usar aqui',
  },
  discovery: {
    failedCoins:
      'Nem todas as contas puderam ser lidas: {coins}. O que há nelas não está no total.',
    unfinished: 'A busca por contas não chegou ao fim. Algumas podem estar faltando.',
  },
  emptyPassphraseWallet: {
    title:
      'Esta carteira com passphrase é nova e está vazia. Se você esperava dinheiro aqui, antes usava outra passphrase.',
    button: 'Tentar outra passphrase',
  },
  emptyState: {
    noDevice: {
      title: 'Conecte seu Korvel',
      subtitle: 'O Velto encontra suas contas e mostra o que há nelas.',
    },
    deviceAway: {
      title: 'Seu Korvel não está conectado',
      subtitle:
        'Nenhuma conta desta carteira é conhecida ainda. Quem as encontra é o seu dispositivo.',
    },
    discoveryNotFinished: {
      title: 'Suas contas ainda não foram encontradas',
      subtitle: 'A busca não chegou ao fim. Deixe seu Korvel conectado e tente de novo.',
    },
    locked: {
      title: 'Seu Korvel está bloqueado',
      subtitle: 'Desbloqueie-o e o Velto encontra suas contas.',
    },
    notPaired: {
      title: 'Deixe o Velto usar seu Korvel',
      subtitle: 'O dispositivo pede que você confirme e pode mostrar um código para digitar aqui.',
    },
    usedElsewhere: {
      title: 'Outro aplicativo está usando seu Korvel',
      subtitle: 'Ele só consegue responder a um por vez.',
    },
    withoutWallet: { title: 'Ainda não há carteira neste Korvel' },
    needsFirmware: {
      title: 'Seu Korvel não pode ser usado agora',
      subtitle:
        'Ele espera pelo firmware. Se você não começou uma atualização, desconecte o dispositivo e conecte-o de novo.',
    },
    unreadable: {
      title: 'Seu Korvel não responde',
      subtitle: 'Desconecte-o e conecte-o de novo, se possível com outro cabo.',
    },
    busy: { title: 'Um momento', subtitle: 'Seu Korvel está ocupado com outra coisa.' },
  },
} satisfies Translated<typeof english>;
