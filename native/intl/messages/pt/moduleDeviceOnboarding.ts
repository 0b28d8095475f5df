import type { Translated } from '../../catalogue';
import type english from '../en/moduleDeviceOnboarding';

export default {
  exitAlert: {
    title: 'Sair da configuração?',
    description: 'Nada se perde. Você pode continuar quando conectar seu Korvel de novo.',
    walletIsLost:
      'Seu Korvel está criando sua carteira. Se você sair agora, terá de começar de novo com outra.',
    continueButton: 'Continuar',
    exitButton: 'Sair',
  },
  deviceDisconnectedAlert: {
    title: 'Seu Korvel foi desconectado',
    description: 'Conecte-o de novo para continuar a configuração.',
    reconnectButton: 'Conectar de novo',
  },
  landingScreen: {
    title: 'Configure seu Korvel',
    subtitle: 'Leva uns dez minutos. Pegue o cartão do backup e uma caneta.',
    startButton: 'Começar',
    differentButton: 'Meu dispositivo é diferente',
  },
  suspiciousDeviceScreen: {
    title: 'Não o use ainda',
    subtitle: 'Alguém pode ter mexido neste dispositivo. Ele poderia levar suas moedas depois.',
    advice: {
      unplug: 'Desconecte-o e guarde a caixa.',
      noWallet: 'Não ponha nenhuma carteira nele, e nunca use uma que tenha vindo com ele.',
      write: 'Escreva para nós: descobrimos juntos se ele é seguro.',
    },
    helpButton: 'Obter ajuda',
    backButton: 'Afinal, está tudo certo',
  },
  securityCheckScreen: {
    title: 'Ele é mesmo novo?',
    subtitle: 'Olhar bem a caixa protege você de dispositivos adulterados.',
    yes: 'Sim',
    no: 'Não, ou não tenho certeza',
    untrustedReseller: {
      title: 'Ele vem de um vendedor em quem você confia',
      description: 'Da nossa própria loja ou de um vendedor indicado no nosso site.',
    },
    plasticWrap: {
      title: 'A embalagem estava fechada',
      description: 'O filme tem nosso nome impresso por toda parte, e ninguém o tinha aberto.',
    },
    packaging: {
      title: 'A caixa estava intacta',
      description: 'Ela estava colada, e foi preciso rasgá-la para abrir.',
    },
    securitySeal: {
      title: 'O selo do conector estava inteiro',
      description: 'O pequeno holograma não tinha cortes, sujeira nem restos de cola.',
    },
    firmwareAlreadyInstalled: {
      title: 'Você já o usou antes',
      description: 'Já há firmware nele. Um dispositivo novo vem sem nenhum.',
    },
  },
  firmwareInfoScreen: {
    subtitle: 'Um dispositivo novo vem sem ele, para que ninguém possa pôr outra coisa ali.',
  },
  confirmFirmwareUpdateScreen: {
    title: 'Há um firmware mais novo',
    subtitle: 'A versão {version} está pronta para o seu Korvel.',
  },
  deviceAuthenticitySuccessScreen: {
    title: 'Seu Korvel é autêntico',
    subtitle: '{deviceName} provou que foi fabricado por nós.',
  },
  deviceTutorialScreen: { title: 'Seu Korvel mostra como funciona', actionLabel: 'Pular' },
  createOrRecoverScreen: {
    title: 'Você já tem uma carteira?',
    subtitle: 'Traga-a para cá com o backup dela, ou deixe este dispositivo criar uma nova.',
    createButton: 'Criar uma carteira nova',
    recoverButton: 'Restaurar de um backup',
  },
  createWalletLoadingScreen: { title: 'Preparando sua nova carteira' },
  walletBackupTutorialScreen: {
    step1: {
      callout: 'O backup da sua carteira',
      title: 'Algumas palavras em um cartão',
      description:
        'Elas são a chave das suas moedas. Seu dispositivo as mostra uma vez, e você as anota.',
    },
    step2: {
      callout: 'Por que você precisa dele',
      title: 'Um dispositivo pode ser substituído; a carteira dele, só com o backup',
      risks: { stolen: 'Roubado', lost: 'Perdido', damaged: 'Quebrado' },
    },
    step3: {
      callout: 'Quem conhece as palavras',
      title: 'Só seu dispositivo e você',
      description: 'Ninguém que as peça quer ajudar você. Nós nunca pedimos.',
      device: { title: 'Seu Korvel', description: 'Cria as palavras e as guarda' },
      words: { title: 'Seu cartão', description: 'A única cópia' },
      app: {
        title: 'Celular e computador',
        description: 'Nunca ficam sabendo: nada de foto, nada de arquivo',
      },
    },
    step4: {
      callout: 'Onde guardá-lo',
      title: 'Escondido e seco, como uma joia',
      description: 'Quem encontra o cartão tem suas moedas. Quem o perde pode perdê-las.',
    },
    step5: {
      callout: 'Qual backup',
      title: 'Este serve para quase todo mundo',
      description: 'Você pode escolher outro para a sua nova carteira.',
      changeButton: 'Mostrar todos os backups',
    },
    step6: {
      callout: 'Tudo pronto?',
      title: 'Pegue o cartão e uma caneta',
      description:
        'Fique a sós e não tenha pressa. Se o dispositivo for desconectado enquanto mostra as palavras, você recomeça com uma carteira nova.',
      createButton: 'Criar a carteira',
    },
  },
  walletBackupSheet: {
    title: 'Escolha um backup',
    timeLabel: 'Tempo',
    formatLabel: 'Forma',
    storageLabel: 'Como guardar',
    shamirSingle: {
      title: 'Um cartão com 20 palavras',
      description: 'Para quase todo mundo',
      timeDescription: 'Cerca de <bold>5 minutos</bold>.',
      formatDescription: '<bold>20 palavras</bold> que percebem um erro de escrita.',
      storageDescription: 'Um cartão em um lugar seguro.',
    },
    shamirAdvanced: {
      title: 'Vários cartões com 20 palavras cada',
      description: 'Para valores altos',
      timeDescription: 'Cerca de <bold>5 minutos por cartão</bold>.',
      formatDescription:
        'Só <bold>alguns dos cartões juntos</bold> trazem a carteira de volta, por exemplo dois de três.',
      storageDescription: 'Cada cartão em um lugar diferente: um só não vale nada para um ladrão.',
    },
    words12: {
      title: 'Um cartão com 12 palavras',
      description: 'Para usar com outras carteiras',
      formatDescription: '<bold>12 palavras</bold> que quase toda carteira entende.',
      storageDescription: 'Um cartão em um lugar seguro.',
    },
    words24: {
      title: 'Um cartão com 24 palavras',
      description: 'Para usar com outras carteiras',
      formatDescription: '<bold>24 palavras</bold> que quase toda carteira entende.',
      storageDescription: 'Um cartão em um lugar seguro.',
    },
  },
  walletCreationScreen: {
    title: 'Seu Korvel está criando sua carteira',
    failure: {
      title: 'Não há carteira nova',
      description: 'Seu Korvel não conseguiu criar uma. Tente de novo.',
    },
  },
  walletCreatedSuccessScreen: { successLabel: 'Sua carteira está pronta' },
  walletBackupRecapScreen: {
    step1: {
      callout: 'Lembre-se',
      title: 'Se algo acontecer com seu dispositivo',
      step1: 'Seu Korvel é perdido, roubado ou quebra.',
      step2: 'Você arranja outro.',
      step3: 'Você digita as palavras do seu cartão.',
      step4: 'Sua carteira e suas moedas estão de volta.',
    },
    step2: {
      callout: 'Nunca online',
      title: 'Nada de foto, arquivo ou mensagem: as palavras vivem só no seu cartão',
    },
    step3: {
      callout: 'Nunca conte',
      title: 'Quem pede suas palavras quer suas moedas. Nós nunca pedimos',
    },
    step4: {
      callout: 'Sua responsabilidade',
      title: 'Sem o backup, ninguém pode trazer suas moedas de volta, nem mesmo nós',
      holdToConfirmButton: 'Segure para confirmar',
    },
  },
  recoveryInstructionsScreen: {
    title: 'Restaure sua carteira',
    subtitle: 'O backup a traz de volta, com todas as moedas.',
    backup: 'Pegue seu backup: 12, 18, 20, 24 ou 33 palavras.',
    onDevice: 'Digite as palavras no seu Korvel. Ele diz o que fazer.',
    nowhereElse: 'Nunca as digite em um celular ou computador, seja quem for que peça.',
    startButton: 'Começar no dispositivo',
  },
  walletRecoveryRecapScreen: {
    step1: {
      callout: 'Lembre-se',
      title: 'Seu backup continua sendo a chave das suas moedas: guarde-o de volta no lugar seguro',
    },
    step2: {
      callout: 'Nunca conte',
      title: 'Quem pede suas palavras quer suas moedas. Nós nunca pedimos',
    },
  },
  createPinScreen: {
    title: 'Proteja seu Korvel com um PIN',
    subtitle: 'Sem ele, quem encontrar o dispositivo pode usá-lo.',
    setButton: 'Escolher um PIN no dispositivo',
    skipButton: 'Agora não',
    failure: {
      title: 'Ainda não há PIN',
      description: 'Os dois não eram iguais, ou o dispositivo não os aceitou. Tente de novo.',
    },
  },
  congratulationsScreen: {
    title: 'Tudo pronto',
    subtitle: '{deviceName} guarda suas moedas a partir de agora.',
    continueButton: 'Ver minha carteira',
  },
  backupFailedModal: {
    title: 'Sua carteira não tem um backup completo',
    subtitle:
      'O dispositivo foi interrompido enquanto mostrava as palavras, e ele só as mostra uma vez.',
    reasons: {
      words: 'Jogue fora as palavras que você anotou.',
      coins: 'Não ponha moedas nesta carteira. Se houver alguma, envie-a antes para outro lugar.',
      again: 'Apague o dispositivo e recomece com uma carteira nova.',
    },
    wipeButton: 'Apagar e recomeçar',
    laterButton: 'Agora não',
  },
  backupNotSetSheet: {
    title: 'Sua carteira ainda não tem backup',
    subtitle: 'Se seu Korvel for perdido ou quebrar, suas moedas vão junto.',
    backUpButton: 'Fazer backup agora',
    laterButton: 'Agora não',
    done: 'Sua carteira agora tem um backup',
  },
} satisfies Translated<typeof english>;
