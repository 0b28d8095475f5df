import type { Translated } from '../../catalogue';
import type english from '../en/firmware';

export default {
  firmwareInfoScreen: {
    title: { update: 'Atualize seu Korvel', install: 'Instale o firmware' },
    subtitle: 'Leva alguns minutos, e enquanto isso não dá para fazer mais nada.',
    list: {
      item1: {
        update: 'A atualização leva cerca de dois minutos.',
        install: 'A instalação leva cerca de dois minutos.',
      },
      item2: '<b>Não desconecte</b> seu Korvel e deixe esta tela aberta.',
      item3: {
        update: 'Sua carteira <b>fica no dispositivo</b>, e suas moedas, onde estão.',
        install: 'O dispositivo aceita <b>só firmware assinado pelo fabricante</b>.',
      },
    },
    updateButton: 'Atualizar agora',
    installButton: 'Instalar agora',
    cancelButton: 'Agora não',
  },
  firmwareUpdateScreen: { updateFirmware: 'Atualizar o firmware', skipButton: 'Agora não' },
  seedBottomSheet: {
    title: 'Você tem o backup da sua carteira?',
    description:
      'Uma atualização não mexe na sua carteira. Se mesmo assim algo der errado, só o backup a traz de volta.',
    continueButton: 'Tenho',
    checkBackupButton: 'Verificar meu backup antes',
  },
  changelog: {
    button: 'O que há de novo',
    title: 'O que há de novo',
    unknown: 'Nada se sabe sobre esta versão.',
  },
  installation: {
    keepConnected:
      'Deixe seu Korvel conectado e esta tela aberta. Se for interrompida, instale de novo: nada se perde.',
    loading: { title: 'Baixando o firmware', subtitle: 'Isso leva um momento.' },
    confirming: {
      title: 'Continue no seu Korvel',
      subtitle: 'A tela dele pede que você confirme.',
    },
    disconnecting: {
      title: 'Desconecte seu Korvel',
      subtitle: 'A instalação começa quando você o conectar de novo.',
    },
    reconnecting: {
      title: 'Segure os dois botões e conecte-o',
      subtitle: 'Solte quando a tela disser que ele está em modo bootloader.',
    },
    installing: { title: 'Instalando o firmware {version}', subtitle: '{progress}%' },
    installingOnTheWay: {
      title: 'Preparando seu Korvel',
      subtitle: '{progress}%. Depois vem outra instalação.',
    },
    restarting: { title: 'Seu Korvel está reiniciando', subtitle: 'Isso leva um momento.' },
    finished: { title: 'O novo firmware está instalado', subtitle: 'Seu Korvel está atualizado.' },
    cancelled: { title: 'Nada foi instalado', subtitle: 'Seu Korvel está como antes.' },
    failed: {
      disconnected: {
        title: 'Seu Korvel foi desconectado',
        subtitle: 'Conecte-o de novo e tente outra vez. Nada se perdeu.',
      },
      other: {
        title: 'O firmware não foi instalado',
        subtitle: 'Suas moedas estão seguras. Tente de novo, se possível com outro cabo.',
      },
    },
  },
  stuck: {
    button: 'Não acontece mais nada?',
    title: 'A instalação travou?',
    question:
      'Olhe para o seu Korvel. Enquanto a tela mostrar uma barra que se move, está tudo bem, mesmo que demore.',
    next: 'Ela não se move',
    tips: {
      wait: 'Espere mais dois minutos: alguns passos não mostram nada.',
      reconnect: 'Depois desconecte seu Korvel e conecte-o de novo, com outro cabo se tiver.',
      again: 'Comece a instalação de novo. Nada se perdeu.',
    },
  },
  changeLanguage: {
    success: 'Seu Korvel agora fala {languageName}',
    failure: {
      title: 'O idioma não foi alterado',
      description:
        'Deixe seu Korvel conectado e tente de novo. Se não resolver, atualize o firmware.',
    },
  },
} satisfies Translated<typeof english>;
